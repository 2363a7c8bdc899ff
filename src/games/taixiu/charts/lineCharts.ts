/*
 * Turns past sessions into two line charts, one of the dice sums and one with a line for each die.
 * The results become drawn line nodes in the order in which they come. The same node goes both to
 * its switch and to the scrolled plot, so the two parts of the panel share one object. Nothing is
 * kept between calls.
 */
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { chartPanel } from '#games/kit/charts/chartPanel'
import { dottedLine, lineSwitch, lineThrough, pointsOf, scrolled } from '#games/kit/charts/lineChart'
import type { SessionResult } from '../history/commands'
import { TaiXiuBetSide } from '../records'

const sumColour = '#ffae35'
const diceColours = [colour.red500, colour.jade500, colour.gold500]

/** The sums of the dice. The colour of each dot shows the side that has won. */
export function taiXiuGraphDiceSumView(results: readonly SessionResult[]) {
  // Three dice give at least 3 and at most 18, which are the two bounds passed here.
  const points = pointsOf(
    results.map(result => result.DiceSum),
    3,
    18,
  )
  const line = new Node()
  line.draw(lineThrough(points, sumColour))
  for (const [i, { BetSide, DiceSum }] of results.entries()) {
    const frame = BetSide === TaiXiuBetSide.TAI ? 'taixiu-spot-tai' : 'taixiu-spot-xiu'
    const sum = numberLabel({ text: String(DiceSum), size: 22, colour: '#ffffff' })
    // The index pairs a result with its point, so both lists must keep the same order.
    line.add(picture(frame, { ...points[i], width: 36, height: 36, children: [sum] }))
  }
  return chartPanel('Tổng xúc xắc', [lineSwitch('Tổng', sumColour, line)], scrolled(results.length, [line]))
}

/** One line for each of the three dice. */
export function taiXiuGraphDice3View(results: readonly SessionResult[]) {
  const dice = [
    results.map(result => result.FirstDice),
    results.map(result => result.SecondDice),
    results.map(result => result.ThirdDice),
  ]
  // The index of the die picks the colour here and again for the switch below, so a line and its
  // switch match.
  const lines = dice.map((faces, die) => dottedLine(faces, [1, 6], diceColours[die]!))
  const switches = lines.map((line, die) => lineSwitch(`Xúc xắc ${die + 1}`, diceColours[die]!, line))
  return chartPanel('Từng xúc xắc', switches, scrolled(results.length, lines))
}

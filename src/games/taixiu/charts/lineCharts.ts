import { Graphics } from 'pixi.js'
import { row } from '#engine/layout'
import { type Child, Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { scrollView } from '#engine/widgets/scrollView'
import { toggle } from '#engine/widgets/toggle'
import type { SessionResult } from '../history/commands'
import { TaiXiuBetSide } from '../records'
import { chartPanel, chartSize } from './chartPanel'

/** From one session to the next, and from the lowest value to the highest. */
const step = { x: 51, y: 192.5 }
const edge = 26
const lineWidth = 4
const dotRadius = 8
const sumColour = '#ffae35'
const diceColours = [colour.red500, colour.jade500, colour.gold500]

/** Where each value lies, the newest at the right. */
function pointsOf(values: readonly number[], lowest: number, highest: number) {
  const right = ((values.length - 1) * step.x) / 2
  return values.map((value, i) => ({
    x: right - step.x * i,
    y: ((value - lowest) / (highest - lowest) - 0.5) * step.y,
  }))
}

function lineThrough(points: readonly { x: number; y: number }[], color: string) {
  const line = new Graphics()
  for (const [i, { x, y }] of points.entries()) i ? line.lineTo(x, -y) : line.moveTo(x, -y)
  return line.stroke({ width: lineWidth, color, join: 'round' })
}

/** Lines longer than their place: the player scrolls to what is older. */
function scrolled(count: number, lines: readonly Child[]) {
  const width = Math.max((count - 1) * step.x + 2 * edge, chartSize.width)
  const content = new Node({ width, height: chartSize.height, children: lines })
  const view = scrollView({ ...chartSize, direction: 'horizontal', content, bar: true })
  view.scrollToEnd()
  return view
}

/** Shows and hides a line. */
const lineSwitch = (name: string, shade: string, line: Node) =>
  row({ gap: 12, width: 220, justify: 'between' }, [
    text(name, 'strong', { colour: shade }),
    toggle({
      caption: name,
      checked: true,
      change: checked => {
        line.active = checked
      },
    }),
  ])

/** The sums of the dice, each in its side's colour. */
export function taiXiuGraphDiceSumView(results: readonly SessionResult[]) {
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
    line.add(picture(frame, { ...points[i], width: 36, height: 36, children: [sum] }))
  }
  return chartPanel('Tổng xúc xắc', [lineSwitch('Tổng', sumColour, line)], scrolled(results.length, [line]))
}

/** Each die by itself. */
export function taiXiuGraphDice3View(results: readonly SessionResult[]) {
  const dice = [
    results.map(result => result.FirstDice),
    results.map(result => result.SecondDice),
    results.map(result => result.ThirdDice),
  ]
  const lines = dice.map((faces, die) => {
    const points = pointsOf(faces, 1, 6)
    const drawing = lineThrough(points, diceColours[die]!)
    for (const { x, y } of points) drawing.circle(x, -y, dotRadius)
    const node = new Node()
    node.draw(drawing.fill(diceColours[die]!))
    return node
  })
  const switches = lines.map((line, die) => lineSwitch(`Xúc xắc ${die + 1}`, diceColours[die]!, line))
  return chartPanel('Từng xúc xắc', switches, scrolled(results.length, lines))
}

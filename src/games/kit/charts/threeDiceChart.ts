import { colour } from '#engine/widgets/colours'
import { chartPanel } from './chartPanel'
import { dottedLine, lineSwitch, scrolled } from './lineChart'

const shades = [colour.red500, colour.jade500, colour.gold500]

/** One line for each of the three dice. The newest throw comes first in the list. */
export function threeDiceChart(throws: readonly (readonly number[])[]) {
  const lines = shades.map((shade, die) =>
    dottedLine(
      throws.map(dice => dice[die]!),
      [1, 6],
      shade,
    ),
  )
  const switches = lines.map((line, die) => lineSwitch(`Xúc xắc ${die + 1}`, shades[die]!, line))
  return chartPanel('Từng xúc xắc', switches, scrolled(throws.length, lines))
}

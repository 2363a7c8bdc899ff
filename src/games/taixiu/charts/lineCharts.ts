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
import type { DiceTable } from '../table'
import { chartPanel, chartSize } from './chartPanel'
import { measuresOf } from './road'

const edge = 26
const dotRadius = 8
const diceColours = [colour.red500, colour.jade500, colour.gold500]

interface Scale {
  table: DiceTable
  lowest: number
  highest: number
}

/** Where each value lies, the newest at the right. */
function pointsOf(values: readonly number[], { table, lowest, highest }: Scale) {
  const [across, height] = measuresOf(table).lines
  const right = ((values.length - 1) * across) / 2
  return values.map((value, i) => ({
    x: right - across * i,
    y: ((value - lowest) / (highest - lowest) - 0.5) * height,
  }))
}

function lineThrough(points: readonly { x: number; y: number }[], width: number, color: string) {
  const line = new Graphics()
  for (const [i, { x, y }] of points.entries()) i ? line.lineTo(x, -y) : line.moveTo(x, -y)
  return line.stroke({ width, color, join: 'round' })
}

/** Lines longer than their place: the player scrolls to what is older. */
function scrolled(count: number, table: DiceTable, lines: readonly Child[]) {
  const width = Math.max((count - 1) * measuresOf(table).lines[0] + 2 * edge, chartSize.width)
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
export function taiXiuGraphDiceSumView(results: readonly SessionResult[], table: DiceTable) {
  const points = pointsOf(
    results.map(result => result.DiceSum),
    { table, lowest: 3, highest: 18 },
  )
  const shade = table.hash ? '#ffffff' : '#ffae35'
  const size = table.hash ? 30 : 36
  const line = new Node()
  line.draw(lineThrough(points, measuresOf(table).lineWidth, shade))
  for (const [i, { BetSide, DiceSum }] of results.entries()) {
    const frame = BetSide === TaiXiuBetSide.TAI ? 'taixiu-spot-tai' : 'taixiu-spot-xiu'
    const sum = numberLabel({ text: String(DiceSum), size: size * 0.6, colour: '#ffffff' })
    line.add(picture(frame, { ...points[i], width: size, height: size, children: [sum] }))
  }
  return chartPanel('Tổng xúc xắc', [lineSwitch('Tổng', shade, line)], scrolled(results.length, table, [line]))
}

/** Each die by itself. */
export function taiXiuGraphDice3View(results: readonly SessionResult[], table: DiceTable) {
  const dice = [
    results.map(result => result.FirstDice),
    results.map(result => result.SecondDice),
    results.map(result => result.ThirdDice),
  ]
  const lines = dice.map((faces, die) => {
    const points = pointsOf(faces, { table, lowest: 1, highest: 6 })
    const drawing = lineThrough(points, measuresOf(table).lineWidth, diceColours[die]!)
    for (const { x, y } of points) drawing.circle(x, -y, dotRadius)
    const node = new Node()
    node.draw(drawing.fill(diceColours[die]!))
    return node
  })
  const switches = lines.map((line, die) => lineSwitch(`Xúc xắc ${die + 1}`, diceColours[die]!, line))
  return chartPanel('Từng xúc xắc', switches, scrolled(results.length, table, lines))
}

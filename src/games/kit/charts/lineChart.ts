import { Graphics } from 'pixi.js'
import { row } from '#engine/layout'
import { type Child, Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { scrollView } from '#engine/widgets/scrollView'
import { toggle } from '#engine/widgets/toggle'
import { chartSize } from './chartPanel'

/** Distance from one session to the next. */
const step = 51
/** Free space beside the points, and above and below them together. */
const edge = { x: 26, y: 41.5 }
const lineWidth = 4
const dotRadius = 8

/** The points of the values. The newest is at the right. */
export function pointsOf(values: readonly number[], lowest: number, highest: number, { height } = chartSize) {
  const right = ((values.length - 1) * step) / 2
  return values.map((value, i) => ({
    x: right - step * i,
    y: ((value - lowest) / (highest - lowest) - 0.5) * (height - edge.y),
  }))
}

export function lineThrough(points: readonly { x: number; y: number }[], color: string) {
  const line = new Graphics()
  for (const [i, { x, y }] of points.entries()) i ? line.lineTo(x, -y) : line.moveTo(x, -y)
  return line.stroke({ width: lineWidth, color, join: 'round' })
}

/** Shows lines with this many values. If they are wider than their place, the player can scroll to the older values. */
export function scrolled(count: number, lines: readonly Child[], size = chartSize) {
  const width = Math.max((count - 1) * step + 2 * edge.x, size.width)
  const content = new Node({ width, height: size.height, children: lines })
  const view = scrollView({ ...size, direction: 'horizontal', content, bar: true })
  view.scrollToEnd()
  return view
}

/** A switch that shows or hides a line. */
export const lineSwitch = (name: string, shade: string, line: Node) =>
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

/** A line with a dot for each value. All dots have the same colour, or each has its own. */
export function dottedLine(
  values: readonly number[],
  [lowest, highest]: readonly [number, number],
  shade: string,
  dotShade: (at: number) => string = () => shade,
  size = chartSize,
) {
  const points = pointsOf(values, lowest, highest, size)
  const drawing = lineThrough(points, shade)
  for (const [i, { x, y }] of points.entries()) drawing.circle(x, -y, dotRadius).fill(dotShade(i))
  const node = new Node()
  node.draw(drawing)
  return node
}

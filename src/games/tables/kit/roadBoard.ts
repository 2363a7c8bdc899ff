import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { type Child, everywhere, Node, type NodeProps } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { letterColour, type RoadMark, roadFrame } from './RoadView'

/** The plate with past rounds, at the lower right of a table. */
export const roadBoard = (children: readonly Child[], props: NodeProps = {}) =>
  new Node({
    x: 518,
    y: -284,
    width: 344,
    height: 190,
    ...props,
    children: [picture('well', { pin: everywhere }), ...children],
  })

/** A single mark, such as beside its count. */
export const markDot = ({ colour, letter }: RoadMark, size: number) =>
  new Node({
    width: size,
    height: size,
    children: [
      picture(roadFrame(colour), { width: size, height: size }),
      text(letter, 'tag', { size: Math.round(size * 0.65), colour: letterColour(colour) }),
    ],
  })

/** Tells below the past rounds how often each result came. Each count stands beside the sign of its result. */
export class RoadCounts extends Component {
  private readonly counts

  constructor(signs: readonly Child[], { gap, x }: { gap: number; x?: number }) {
    super()
    const isTight = signs.length > 3
    this.counts = signs.map(() => text('0', 'strong', { size: isTight ? 19 : 22 }))
    const pairs = signs.map((sign, i) => row({ gap: isTight ? 2 : 6 }, [sign, this.counts[i]!]))
    row({ gap, x, y: -68 }, pairs).attach(this)
  }

  /** In the order of the signs. */
  show(counts: readonly number[]) {
    for (const [i, count] of this.counts.entries()) count.text = String(counts[i] ?? 0)
  }
}

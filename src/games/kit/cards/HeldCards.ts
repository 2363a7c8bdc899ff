/*
 * Draws a small fan of four card backs with a number on a dot in front. The whole stack is hidden
 * until count gets a number above 0.
 */
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import type { NodeProps } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { type NumberLabel, numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'

const turns = [-9, -3, 3, 9]
const size = { width: 56, height: 78 }

/** The cards in another player's hand. It shows some backs and the number of cards. */
export class HeldCards extends Component {
  private readonly number: NumberLabel

  constructor(props: NodeProps = {}) {
    super()
    this.number = numberLabel({ size: 25, colour: '#ffffff' })
    // at - 1.5 centres the four backs: x is -13.5, -4.5, 4.5 and 13.5, and the outer two have a y
    // 1.5 less than the inner two. Another number of turns needs another centre.
    const backs = turns.map((angle, at) =>
      picture('card-back', { ...size, angle, x: (at - 1.5) * 9, y: -Math.abs(at - 1.5) * 1.5 }),
    )
    // active stands after the props, so a caller cannot show the stack before there is a count.
    stack({ ...props, active: false }, [
      picture('shadow', { width: 76, height: 74, y: -6, opacity: 110 }),
      ...backs,
      stack({ width: 44, height: 44 }, [picture('dot', { width: 46, height: 46, tint: colour.night }), this.number]),
    ]).attach(this)
  }

  /** With 0 nothing is shown. */
  set count(count: number) {
    this.node.active = count > 0
    if (count > 0) this.number.text = String(count)
  }
}

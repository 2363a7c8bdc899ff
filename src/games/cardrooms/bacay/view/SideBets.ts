/*
 * Builds two places side by side, one for each bet size, where a glow and two buttons share the
 * same spot. Whichever button is pressed, the same function gets the size. The state of the bet is
 * not kept here: show receives it and decides from it what is visible, what can be pressed and
 * which words are written.
 */
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import type { Node, NodeProps } from '#engine/node'
import { type Button, button } from '#engine/widgets/button'
import { picture } from '#engine/widgets/picture'
import { type SideButton, shortBet } from '../actions'
import { BCBetSide } from '../codes'

const width = 93

interface Side {
  size: BCBetSide
  light: Node
  usual: Button
  wanted: Button
}

/** Two buttons below another player, for a side bet of one or two stakes. A bet that he offers is highlighted. */
export class SideBets extends Component {
  private readonly sides: readonly Side[]

  constructor(press: (size: BCBetSide) => void, props: NodeProps = {}) {
    super()
    this.sides = [BCBetSide.MIN_BET, BCBetSide.MAX_BET].map(size => {
      const order = { height: 62, width, text: '', press: () => press(size) } as const
      const light = { width: 190, height: 150, tint: '#8af5c8', opacity: 255 }
      return {
        size,
        light: picture('glow', light).node,
        usual: button({ ...order, kind: 'night' }),
        wanted: button({ ...order, kind: 'jade' }),
      }
    })
    // Sizes 1 and 2 give x -47.5 and 47.5, so buttons of width 93 have a gap of 2 between them.
    const places = this.sides.map(({ light, size, usual, wanted }) =>
      stack({ x: (size - 1.5) * (width + 2), width, height: 62 }, [light, usual, wanted]),
    )
    stack(props, places).attach(this)
  }

  /**
   * The states must come in the order of the sides, the smaller bet first.
   */
  show(buttons: readonly [SideButton, SideButton], room: number, nickName: string) {
    for (const [at, { light, size, usual, wanted }] of this.sides.entries()) {
      const state = buttons[at]!
      const amount = shortBet(room * size)
      light.active = state === 'asked'
      // While the player's own offer is 'asking', the button stays visible but cannot be pressed
      // again.
      usual.node.active = state === 'open' || state === 'asking'
      usual.interactable = state === 'open'
      wanted.node.active = state === 'asked'
      usual.text = amount
      wanted.text = amount
      usual.caption = state === 'open' ? `Biên ${amount} với ${nickName}` : `Đang chờ ${nickName}`
      wanted.caption = `Nhận biên ${amount} của ${nickName}`
    }
  }
}

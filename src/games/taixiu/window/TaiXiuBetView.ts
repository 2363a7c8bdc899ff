/*
 * Shows the player's own stake on each side of the table. The view registers with the controller
 * when it loads and then receives the stakes through updateStakes. It remembers the last stakes it
 * has shown, so that it can tell a raise from a repeated or lowered value.
 */
import { numberTo } from '#core/kit/TweenCommon'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { Node } from '#engine/node'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { noStakes, type Stakes } from '../session'
import type { DiceController, DiceView } from '../TaiXiuController'
import { at, sideX } from './places'

/** Shows the player's stake on one side. */
function ownBet(x: number) {
  const amount = numberLabel({ size: 32, text: '0', x: 12, maxWidth: 200 })
  // Hidden at first, so a side starts with the text that nothing is staked.
  const staked = new Node({ active: false, children: [picture('coin', { width: 44, height: 44, x: -112 }), amount] })
  const none = text('Chưa đặt', 'body', { size: 24, colour: colour.mist })
  const place = new Node({ ...at(x, 382), children: [picture('pill-56', { width: 280, height: 56 }), none, staked] })
  return { place, amount, staked, none }
}

/** The player's stakes in this session, as the table has accepted them. */
export class TaiXiuBetView extends Component implements DiceView {
  private readonly sides = sideX.map(ownBet)
  private shown = noStakes.own

  constructor(private readonly controller: DiceController) {
    super()
    new Node({ children: this.sides.map(({ place }) => place) }).attach(this)
  }

  protected override onLoad() {
    // The value returned by add is run as cleanup, so the controller does not keep calling a
    // destroyed view.
    this.addCleanup(this.controller.add(this))
  }

  updateStakes({ own }: Stakes) {
    this.sides.forEach(({ amount, staked, none }, side) => {
      staked.active = own[side]! > 0
      none.node.active = !staked.active
      numberTo(amount, own[side]!, 0.3)
      // Only a raise makes the stake bounce: 5,000 to 8,000 does, while a refund or a new session
      // at 0 does not.
      if (own[side]! > this.shown[side]!) {
        staked.scale = 1.25
        tween(staked).to({ scale: 1 }, 0.35, backOut)
      }
    })
    // Must follow the loop, which still compares with the old stakes.
    this.shown = own
  }
}

/*
 * Shows the prize of the next golden chest as a pill, and turns a gift number into the name of its
 * picture. The pill starts hidden. Each call of initPrize shows or hides it, writes the amounts,
 * and switches on either the carrots or the gift, so it can be called again whenever the prize or
 * the choice changes.
 */
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { sineInOut } from '#engine/ease'
import { hasFrame, numberedFrame } from '#engine/frames'
import { row } from '#engine/layout'
import { everywhere, Node, type NodeProps } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { isGolden, treasureCount } from '../course'
import type { CarrotTreasurePrize } from '../records'

const height = 56

/** The picture of a gift. An unknown gift is shown wrapped. */
export function giftFrame(GiftID: number) {
  const frame = numberedFrame('treasure-gift', GiftID)
  return hasFrame(frame) ? frame : 'icon-wrapped-gift'
}

const amount = () => numberLabel({ size: 28 })

/** Shows what is in the next golden chest: coins, and carrots or the gift that the player has chosen. */
export class TreasurePrizeView extends Component {
  private readonly lbCoin = amount()
  private readonly lbCarrot = amount()
  private readonly spriteItem = picture('icon-wrapped-gift', { width: 52, height: 52 })
  private readonly carrots = row({ gap: 6 }, [picture('icon-carrot', { width: 38, height: 38 }), this.lbCarrot])
  private readonly gift = new Node({ width: 52, height: 52, children: [this.spriteItem] })

  constructor(props: NodeProps = {}) {
    super()
    row({ ...props, height, gap: 10, padding: [0, 20], active: false }, [
      picture('pill-56', { pin: everywhere }),
      picture('coin', { width: 36, height: 36 }),
      this.lbCoin,
      text('+', 'heading', { size: 28 }),
      this.carrots,
      this.gift,
    ]).attach(this)
  }

  initPrize(prize: CarrotTreasurePrize | null, GiftID: number) {
    this.node.active = prize !== null
    if (!prize) return
    // At the last treasure, and at one that isGolden rejects, the gift takes the place of the
    // carrots. At the other golden treasures the carrots are shown.
    const isLast = prize.TreasureID === treasureCount || !isGolden(prize.TreasureID)
    this.lbCoin.text = Tool.formatNumber(prize.PrizeValue)
    this.lbCarrot.text = Tool.formatNumber(prize.CarrotValue)
    this.carrots.active = !isLast
    this.gift.active = isLast
    if (isLast) this.showGift(GiftID)
  }

  /** Until the player has chosen one, the wrapped gift moves from side to side. */
  private showGift(GiftID: number) {
    const { node } = this.spriteItem
    this.spriteItem.frame = giftFrame(GiftID)
    // An endless tween from an earlier call would keep turning a gift that has been chosen since.
    // Stopping it can leave the picture tilted, so the angle is set back as well.
    stopTweens(node)
    node.angle = 0
    if (GiftID > 0) return
    // One round takes 0.5 + 1 + 0.5 = 2 seconds and ends at angle 0, where the next begins, so
    // there is no jump.
    tween(node)
      .to({ angle: 10 }, 0.5, sineInOut)
      .to({ angle: -10 }, 1, sineInOut)
      .to({ angle: 0 }, 0.5, sineInOut)
      .forever()
  }
}

/*
 * A chest that can be pressed, with its prize as a number below it. `open` only plays the shaking,
 * and `reveal` ends that movement and shows the content, so a board can leave time between the two
 * or call both at once.
 */
import { Tool } from '#core/tool'
import { backOut, sineInOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import type { BonusStep } from '../results'
import type { PickCard } from './BonusGamePickView'
import { isKey } from './course'

const height = 224
/**
 * Seconds for one swing. The whole movement takes 4 × 0.08 + 0.16 = 0.48, just under the 0.5 after
 * which the lucky board reveals the prize.
 */
const shake = 0.08

/** A chest that shakes when it is touched, and then opens. */
export class Chest extends Pressable implements PickCard {
  private readonly skeletonIcon = picture('slot-chest', { y: 24 })
  private readonly lbiPrize = numberLabel({ size: 34, y: -84, maxWidth: 180 })

  constructor(place: number) {
    super()
    new Node({ width: 186, height, children: [this.skeletonIcon, this.lbiPrize] }).attach(this)
    this.listen(`Rương ${place}`)
  }

  open() {
    const { node } = this.skeletonIcon
    tween(node)
      .to({ angle: -7 }, shake, sineInOut)
      .to({ angle: 7 }, shake, sineInOut)
      .to({ angle: -5 }, shake, sineInOut)
      .to({ angle: 5 }, shake, sineInOut)
      .to({ angle: 0, scale: 0.92 }, 2 * shake, sineInOut)
  }

  reveal(step: BonusStep, multiplier: number) {
    const { node } = this.skeletonIcon
    // The chest may still be shaking. Without the stop and the reset it could stay tilted.
    stopTweens(node)
    node.angle = 0
    node.scale = 0.92
    tween(node).to({ scale: 1 }, 0.25, backOut)
    const prize = step.PrizeValue
    this.skeletonIcon.frame = prize > 0 ? 'slot-chest-full' : 'slot-chest-empty'
    this.lbiPrize.colour = prize > 0 ? null : colour.mist
    this.lbiPrize.text = Tool.formatNumber(prize)
    // Comes last, because a key replaces the amount and the colour that were just set.
    if (isKey(step)) this.showKey(multiplier)
  }

  private showKey(multiplier: number) {
    this.lbiPrize.colour = null
    this.lbiPrize.text = `x${multiplier}`
    const key = picture('slot-key', { y: 34 })
    this.node.add(key)
    key.node.scale = 0.4
    tween(key.node).to({ scale: 1 }, 0.3, backOut)
  }

  protected override showPressed(pressed: boolean) {
    // Only the chest shrinks, and the number keeps its size.
    this.skeletonIcon.node.scale = pressed ? 0.94 : 1
  }
}

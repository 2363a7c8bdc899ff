/*
 * A seal on the board that can be pressed. `open` lets it grow a little as an answer to the touch,
 * and `reveal` turns it over. The picture, the text and the prize change in the middle of the
 * turn, when nothing of the face can be seen.
 */
import { Tool } from '#core/tool'
import { backOut, quadIn, quadOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import type { SlotPictures } from '../pictures'
import type { BonusStep } from '../results'
import type { PickCard } from './BonusGamePickView'
import { isKey, waitsInChest } from './course'

const halfTurn = 0.15

/** A seal that turns over and shows its prize on the back. */
export class Seal extends Pressable implements PickCard {
  private readonly face
  private readonly lbiPrize = numberLabel({ size: 32, y: -86, maxWidth: 150 })

  constructor(
    place: number,
    private readonly pictures: SlotPictures,
  ) {
    super()
    this.face = picture(pictures.seal, { y: 12 })
    new Node({ width: 152, height: 206, children: [this.face, this.lbiPrize] }).attach(this)
    this.listen(`Ấn ${place}`)
  }

  open() {
    tween(this.face.node).to({ scale: 1.1 }, 0.2, quadOut)
  }

  reveal(step: BonusStep, multiplier: number) {
    const { node } = this.face
    // The growth from `open` may still be running and would work against the turn.
    stopTweens(node)
    // The width goes to 0 and back, which looks like a turn of 0.3 seconds. `scaleY` also returns
    // to 1, because `open` may have left it at 1.1.
    tween(node)
      .to({ scaleX: 0 }, halfTurn, quadIn)
      .call(() => this.showPrize(step, multiplier))
      .to({ scaleX: 1, scaleY: 1 }, halfTurn, quadOut)
  }

  private showPrize(step: BonusStep, multiplier: number) {
    this.face.frame = this.pictures.sealTurned
    this.lbiPrize.text = this.textOf(step, multiplier)
    const prize = this.prizeOf(step)
    this.node.add(prize)
    prize.node.scale = 0.4
    tween(prize.node).to({ scale: 1 }, 0.3, backOut)
  }

  /**
   * A key shows the multiplier of the whole game, such as `x3`, and not an amount.
   */
  protected textOf(step: BonusStep, multiplier: number) {
    return isKey(step) ? `x${multiplier}` : Tool.formatNumber(step.PrizeValue)
  }

  /**
   * The key is checked first. Whatever is neither a key nor a chest gets a coin, even with a prize
   * of 0.
   */
  private prizeOf(step: BonusStep) {
    if (isKey(step)) return picture('slot-key', { y: 14 })
    if (waitsInChest('chests', step)) return picture('slot-chest-full', { width: 100, height: 89, y: 14 })
    return picture('coin', { width: 82, height: 82, y: 14 })
  }

  protected override showPressed(pressed: boolean) {
    this.face.node.scale = pressed ? 0.94 : 1
  }
}

/*
 * A door that can be pressed. `open` changes its picture and lets a sign with the multiplier grow
 * over it.
 */
import { backOut } from '#engine/ease'
import { Node } from '#engine/node'
import { tween } from '#engine/tween'
import { label } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'
import type { Door } from './BonusGameMultiView'

const highest = 5

/** A door. When it opens, it shows the multiplier for the win. */
export class TreasureDoor extends Pressable implements Door {
  private readonly spineDoor = picture('slot-door')

  constructor(place: number) {
    super()
    new Node({ width: 176, height: 300, children: [this.spineDoor] }).attach(this)
    this.listen(`Cửa ${place}`)
  }

  open(multiplier: number) {
    // Only 1 to 5 are shown as they are: 3 gives `x3`, while 0 or 7 gives `x1`.
    const shown = multiplier >= 1 && multiplier <= highest ? multiplier : 1
    this.spineDoor.frame = 'slot-door-open'
    const sign = label({ text: `x${shown}`, style: 'buttonGold', size: 92 })
    this.node.add(sign)
    // The sign is added at full size, so it is made small before it grows.
    sign.node.scale = 0.3
    tween(sign.node).to({ scale: 1 }, 0.35, backOut)
  }

  protected override showPressed(pressed: boolean) {
    this.spineDoor.node.scale = pressed ? 0.97 : 1
  }
}

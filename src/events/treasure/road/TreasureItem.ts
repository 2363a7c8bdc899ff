import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { cubicOut } from '#engine/ease'
import type { FrameName } from '#engine/frames'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import type { ItemKind } from '../hops'

export const itemFrames: Record<ItemKind, FrameName> = {
  coin: 'coin',
  carrot: 'icon-carrot',
  chest: 'treasure-chest',
  golden: 'treasure-chest-golden',
}

const shownSeconds = 1.5
/** High enough that things that are found one after the other do not cover each other. */
const rise = 200

/** Something that was found. Its picture and the amount rise and disappear. */
class TreasureItem {
  private readonly sprite = picture('coin', { width: 64, height: 64 })
  private readonly label = numberLabel({ size: 44, align: 'left', width: 10, x: 44 })
  readonly node = new Node({ active: false, children: [this.sprite, this.label] })

  playFx(kind: ItemKind, amount: number, x: number, y: number, ended: () => void) {
    const { node } = this
    this.sprite.frame = itemFrames[kind]
    this.label.text = kind === 'coin' || kind === 'carrot' ? `+${Tool.formatNumber(amount)}` : ''
    Object.assign(node, { x, y, active: true, opacity: 255, scale: 0.6 })
    node.toFront()
    stopTweens(node)
    tween(node).to({ scale: 1 }, 0.2, cubicOut)
    tween(node)
      .to({ y: y + rise }, shownSeconds)
      .call(() => {
        node.active = false
        ended()
      })
    tween(node)
      .wait(shownSeconds - 0.35)
      .to({ opacity: 0 }, 0.35)
  }
}

/** Shows what the bunny finds. Pictures that have disappeared are used again. */
export class TreasureItemPool extends Component {
  private readonly free: TreasureItem[] = []

  constructor() {
    super()
    new Node().attach(this)
  }

  show(kind: ItemKind, amount: number, x = 0, y = 0) {
    const item = this.free.pop() ?? new TreasureItem()
    if (!item.node.parent) this.node.add(item.node)
    item.playFx(kind, amount, x, y, () => this.free.push(item))
  }
}

/*
 * Draws one card of the double-up and moves it between lying face down, lifted and turned over.
 * Each of these steps first stops the tweens that still run on the picture, so two movements never
 * fight over it. The movement acts on the inner picture, while dimming acts on the card's own
 * node.
 */
import { quadIn, quadOut } from '#engine/ease'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'

const size = { width: 179, height: 250 }
const lift = 18
const halfTurn = 0.15

/** A card that lies face down until the player picks it. */
export class X2Card extends Pressable {
  private readonly face

  constructor(place: number) {
    super()
    this.face = picture('slot-card')
    new Node({ ...size, children: [this.face] }).attach(this)
    this.sound = null
    this.listen(`Lá ${place}`)
  }

  /** Lifts the card. It is turned over later, by `reveal`. */
  open() {
    const { node } = this.face
    stopTweens(node)
    // showInteractable dims a card that is switched off to 200, but the picked one must stay
    // bright.
    this.node.opacity = 255
    tween(node).to({ y: lift, scaleX: 1.05, scaleY: 1.05 }, 0.2, quadOut)
  }

  reveal(won: boolean, onSeen: () => void) {
    const { node } = this.face
    stopTweens(node)
    tween(node)
      .to({ scaleX: 0 }, halfTurn, quadIn)
      .call(() => {
        // The picture is 0 wide at this moment, so nobody sees the change.
        this.face.frame = won ? 'slot-card-won' : 'slot-card-lost'
        onSeen()
      })
      .to({ scaleX: 1.05 }, halfTurn, quadOut)
  }

  hide() {
    const { node } = this.face
    stopTweens(node)
    node.y = 0
    node.scale = 1
    this.face.frame = 'slot-card'
  }

  protected override showInteractable(interactable: boolean) {
    this.node.opacity = interactable ? 255 : 200
  }
}

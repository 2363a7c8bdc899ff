/*
 * Draws a guess button with an arrow, a name and a plate for the amount above it. The hooks
 * `showPressed` and `showInteractable` change the look, while the owner sets `amount` whenever the
 * offer changes.
 */
import { everywhere, Node, type NodeProps } from '#engine/node'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { Picture, picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'

/**
 * Used for the face and for the node around it, so both keep the same extent.
 */
const size = { width: 156, height: 116 }
const looks = {
  jade: { sign: 'sign-arrow-up', up: 'button-jade', down: 'button-jade-down' },
  azure: { sign: 'sign-arrow-down', up: 'button-azure', down: 'button-azure-down' },
} as const

/** The button for "higher" or "lower". Above it stands the amount that the player has if the guess is right. */
export class GuessButton extends Pressable {
  private readonly face: Picture
  private readonly content: Node
  private readonly money = numberLabel({ size: 28, maxWidth: 124 })
  private readonly plate = new Node({ y: 86, width: 132, height: 38, children: [this.money] })

  constructor(
    private readonly kind: keyof typeof looks,
    name: string,
    place: Pick<NodeProps, 'x' | 'y'>,
  ) {
    super()
    const look = looks[kind]
    this.face = new Picture({ frame: look.up, ...size })
    this.content = new Node({
      children: [picture(look.sign, { y: 24, width: 52, height: 52 }), text(name, 'button', { size: 32, y: -20 })],
    })
    const ground = picture('plate-time', { pin: everywhere })
    this.plate.add(ground)
    // The plate already contains the number, and the ground is added after it. The lower z puts
    // the ground behind the number.
    ground.node.z = -1
    new Node({ ...size, ...place, children: [this.face, this.content, this.plate] }).attach(this)
    this.listen(name)
  }

  /** An empty text hides the amount. */
  set amount(text: string) {
    this.money.text = text
    // Switches off the whole plate, so no empty ground is left above the button.
    this.plate.active = text !== ''
  }

  protected override showPressed(pressed: boolean) {
    this.face.frame = looks[this.kind][pressed ? 'down' : 'up']
    // Moves the arrow and the name down by 6 together with the pressed face. The plate stays where
    // it is.
    this.content.y = pressed ? -6 : 0
  }

  protected override showInteractable(interactable: boolean) {
    // Sets the raised frame when the button is on again, and dims the arrow and the name while it
    // is off.
    this.face.frame = interactable ? looks[this.kind].up : 'button-off'
    this.content.opacity = interactable ? 255 : 130
  }
}

import { everywhere, Node } from '#engine/node'
import { type Label, text } from '#engine/widgets/label'
import { type NumberLabel, numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { Pressable } from '#engine/widgets/pressable'

export interface NumberCellProps {
  number: string
  x: number
  y: number
  width: number
  height: number
  press: () => void
}

/** A number in the grid. A press chooses it, and another press removes it again. */
export class LodeItemNumber extends Pressable {
  private readonly spriteNumber = picture('lottery-cell', { pin: everywhere })
  private readonly lbNumber: NumberLabel
  /** The dark text of a chosen number. It is created when the number is chosen for the first time. */
  private lbChosen: Label | null = null
  private isChosen = false

  constructor({ number, press, ...place }: NumberCellProps) {
    super()
    this.lbNumber = numberLabel({ text: number, size: place.width > 60 ? 44 : 29, colour: '#e6e9ff' })
    new Node({ ...place, children: [this.spriteNumber, this.lbNumber] }).attach(this)
    this.onPress = press
    this.listen(number)
  }

  set isChoose(isChosen: boolean) {
    if (isChosen === this.isChosen) return
    this.isChosen = isChosen
    this.spriteNumber.frame = isChosen ? 'lottery-cell-chosen' : 'lottery-cell'
    this.lbNumber.node.active = !isChosen
    if (isChosen && !this.lbChosen) this.node.add((this.lbChosen = this.makeChosen()))
    if (this.lbChosen) this.lbChosen.node.active = isChosen
    // Its glow has to cover the numbers beside it.
    if (isChosen) this.node.toFront()
  }

  private makeChosen() {
    return text(this.lbNumber.text, 'buttonGold', { size: this.node.width > 60 ? 50 : 34, y: 4 })
  }

  protected override showPressed(pressed: boolean) {
    this.node.scale = pressed ? 0.94 : 1
  }
}

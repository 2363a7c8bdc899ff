import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { type FrameName, hasFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { type NumberLabel, numberLabel } from '#engine/widgets/numberLabel'
import { Picture } from '#engine/widgets/picture'

const plain: FrameName = 'chip-blank'

/** The picture of a chip, such as "chip-50K". If there is none for this value, it is a plain chip. */
export function chipFrame(value: number): FrameName {
  const name = `chip-${Tool.formatMoneyToKMB(value)}`
  return hasFrame(name) ? (name as FrameName) : plain
}

/** The design size of the number. It is scaled with the chip. */
const written = { chip: 100, size: 34, width: 62 }

/** A chip whose value can change. A value without a picture of its own is written on a plain chip. */
export class ChipFace extends Component {
  private readonly face = new Picture({})
  /** Few chips need it. */
  private number: NumberLabel | null = null

  constructor(private readonly frameOf = chipFrame) {
    super()
    new Node({ children: [this.face] }).attach(this)
  }

  show(value: number, size: number) {
    const frame = this.frameOf(value)
    this.face.frame = frame
    this.face.node.resize(size, size)
    if (frame === plain && !this.number) this.write()
    if (!this.number) return
    this.number.node.active = frame === plain
    this.number.node.scale = size / written.chip
    this.number.text = Tool.formatMoneyToKMB(value)
  }

  private write() {
    this.number = numberLabel({ size: written.size, maxWidth: written.width, colour: '#ffffff' })
    this.node.add(this.number)
  }
}

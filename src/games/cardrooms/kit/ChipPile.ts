import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import type { NodeProps } from '#engine/node'
import { type NumberLabel, numberLabel } from '#engine/widgets/numberLabel'
import { type Picture, picture } from '#engine/widgets/picture'
import { chipFrame } from '#games/kit/ChipFace'

/** The values of the chips in a pile. */
const values = [1_000_000, 500_000, 100_000, 50_000, 10_000, 5000, 100]

/** The largest chip that is not worth more than the amount. For very small amounts it is the smallest chip. */
export const chipOf = (amount: number) => values.find(value => value <= amount) ?? 100

export interface ChipPileProps extends Omit<NodeProps, 'layout' | 'children' | 'width' | 'height'> {
  /** Of a chip. */
  size?: number
  /** How the amount is written. */
  write?: (amount: number) => string
}

const highest = 5

/** An amount on the table: a pile of chips with its value. It is hidden when the amount is 0. */
export class ChipPile extends Component {
  private readonly chips: Picture[]
  private readonly number: NumberLabel
  private readonly plate
  private readonly size: number
  private readonly write: (amount: number) => string

  constructor({ size = 40, write = Tool.formatNumberKTX, ...props }: ChipPileProps = {}) {
    super()
    this.size = size
    this.write = write
    this.chips = Array.from({ length: highest }, (_, at) =>
      picture('chip-100', { width: size, height: size, y: (at - 1) * size * 0.12 }),
    )
    this.number = numberLabel({ size: size * 0.6, colour: '#ffffff', x: size * 0.2 })
    this.plate = stack({ height: size * 0.76 }, [
      picture('pill-30', { height: size * 0.76, pin: { left: 0, right: 0 } }),
      this.number,
    ])
    stack({ ...props, active: false }, [this.plate, ...this.chips]).attach(this)
  }

  set amount(amount: number) {
    this.node.active = amount > 0
    if (amount <= 0) return
    const { chips, number, plate, size } = this
    const value = chipOf(amount)
    const count = amount < value ? 0 : Math.ceil(amount / value)
    for (const [at, chip] of chips.entries()) {
      chip.node.active = at < count
      chip.frame = chipFrame(value)
    }
    number.text = this.write(amount)
    plate.width = number.node.width + size
    const left = -(plate.width + size / 2) / 2
    plate.x = left + size / 2 + plate.width / 2
    for (const chip of chips) chip.node.x = left + size / 2
  }
}

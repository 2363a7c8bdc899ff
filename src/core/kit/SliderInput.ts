import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row, space } from '#engine/layout'
import type { NodeProps } from '#engine/node'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { slider } from '#engine/widgets/slider'
import { amountAt } from './amountAt'

export interface SliderInputProps extends Omit<NodeProps, 'layout' | 'children'> {
  change: (amount: number) => void
}

/** Chooses an amount between a smallest and a largest one, such as a raise at the poker table. */
export class SliderInput extends Component {
  private readonly lbChip = numberLabel({ size: 40 })
  private readonly lbMinChip = text('', 'caption')
  private readonly lbMaxChip = text('', 'caption')
  private readonly slider = slider({ change: () => this.slideEvent() })
  private range = { minimum: 0, maximum: 0 }

  constructor(private readonly props: SliderInputProps) {
    super()
    const { change: _change, width = 420, ...place } = props
    const ends = row({ width, height: 28 }, [this.lbMinChip, space(), this.lbMaxChip])
    this.slider.node.width = width
    column({ ...place, width, gap: 6 }, [this.lbChip, this.slider, ends]).attach(this)
  }

  get amount() {
    return amountAt(this.slider.progress, this.range.minimum, this.range.maximum)
  }

  /** Begins in the middle, and tells that amount at once. */
  init(minimum: number, maximum: number) {
    this.range = { minimum, maximum }
    this.lbMinChip.text = Tool.formatNumberK(minimum)
    this.lbMaxChip.text = Tool.formatNumberK(maximum)
    this.slider.progress = 0.5
    this.slideEvent()
  }

  private slideEvent() {
    this.lbChip.text = Tool.formatNumberKTX(this.amount)
    this.props.change(this.amount)
  }
}

export const sliderInput = (props: SliderInputProps) => new SliderInput(props)

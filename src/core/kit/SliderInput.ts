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
  /** True puts everything in one line, with the amount at its end. */
  flat?: boolean
  /** Returns the amount for a place on the slider. Without it, amounts are whole thousands. */
  amountAt?: (progress: number, minimum: number, maximum: number) => number
  /** Returns the text for an amount. */
  write?: (amount: number) => string
}

/** The player chooses an amount between a smallest and a largest one, such as a raise in poker. */
export class SliderInput extends Component {
  private readonly lbChip
  private readonly lbMinChip = text('', 'caption')
  private readonly lbMaxChip = text('', 'caption')
  private readonly slider = slider({ change: () => this.slideEvent() })
  private range = { minimum: 0, maximum: 0 }

  constructor(private readonly props: SliderInputProps) {
    super()
    const { amountAt: _at, change: _change, flat = false, width = 420, write: _write, ...place } = props
    this.lbChip = numberLabel({ size: flat ? 46 : 40, ...(flat && { width: 250 }) })
    const { lbChip, lbMaxChip, lbMinChip, slider } = this
    slider.node.width = flat ? width - 416 : width
    if (flat) row({ ...place, width, gap: 14 }, [lbMinChip, slider, lbMaxChip, space(), lbChip]).attach(this)
    else {
      const ends = row({ width, height: 28 }, [lbMinChip, space(), lbMaxChip])
      column({ ...place, width, gap: 6 }, [lbChip, slider, ends]).attach(this)
    }
  }

  get amount() {
    const { minimum, maximum } = this.range
    return (this.props.amountAt ?? amountAt)(this.slider.progress, minimum, maximum)
  }

  /**
   * Sets the limits. The knob starts in the middle, unless `progress` says otherwise, and the owner gets the amount at
   * once.
   */
  init(minimum: number, maximum: number, progress = 0.5) {
    this.range = { minimum, maximum }
    this.lbMinChip.text = Tool.formatNumberK(minimum)
    this.lbMaxChip.text = Tool.formatNumberK(maximum)
    this.slider.progress = progress
    this.slideEvent()
  }

  private slideEvent() {
    this.lbChip.text = (this.props.write ?? Tool.formatNumberKTX)(this.amount)
    this.props.change(this.amount)
  }
}

export const sliderInput = (props: SliderInputProps) => new SliderInput(props)

/*
 * Draws a bar whose fill grows from the left as a value goes from 0 to 1. Constructor and onResize
 * both go through the setter, so width and text follow from the stored value.
 */
import { Component } from '../component'
import { everywhere, Node, type NodeProps } from '../node'
import { NumberLabel } from './numberLabel'
import { Picture } from './picture'

export interface ProgressBarProps extends Omit<NodeProps, 'layout' | 'children'> {
  progress?: number
  /** Shows the percentage on the bar. */
  withText?: boolean
}

const height = 30
const border = 4
/** A shorter bar would lose its round ends. */
const shortest = 24

export class ProgressBar extends Component {
  private readonly fill = new Picture({ frame: 'progress', height: height - 2 * border, pin: { left: border } })
  private readonly label: NumberLabel | null
  private value = 0

  constructor({ progress = 0, withText = true, ...props }: ProgressBarProps = {}) {
    super()
    this.label = withText ? new NumberLabel({ size: 22, colour: '#ffffff' }) : null
    const track = new Picture({ frame: 'pill-30', pin: everywhere })
    new Node({ width: 400, ...props, height, children: [track, this.fill, this.label] }).attach(this)
    this.progress = progress
  }

  /** From 0 to 1. */
  get progress() {
    return this.value
  }
  set progress(progress: number) {
    this.value = Math.max(0, Math.min(progress, 1))
    this.fill.node.active = this.value > 0
    // At width 400, 0.5 gives 392 * 0.5 = 196, while 0.05 gives 19.6 and is raised to 24. An empty
    // bar hides the fill instead.
    this.fill.node.width = Math.max((this.node.width - 2 * border) * this.value, shortest)
    // Without the small addition 0.29 * 100 is 28.999999999999996 and would show 28%.
    if (this.label) this.label.text = `${Math.floor(this.value * 100 + 1e-6)}%`
  }

  override onResize() {
    this.progress = this.value
  }
}

export const progressBar = (props: ProgressBarProps = {}) => new ProgressBar(props)

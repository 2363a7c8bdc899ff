/*
 * Lets the player set a value from 0 to 1 by touching or dragging along a bar. A touch becomes a
 * value, the setter clamps it and moves knob and fill, and then the callback gets the clamped
 * result. Setting the value from code or resizing takes the same path without the callback.
 */
import { Component } from '../component'
import { Node, type NodeProps } from '../node'
import { claimTouch, onTouch } from '../touch'
import { Picture } from './picture'
import { TouchTarget } from './touchTarget'

export interface SliderProps extends Omit<NodeProps, 'layout' | 'children' | 'height'> {
  /** From 0 to 1. */
  progress?: number
  change?: (progress: number) => void
}

const knob = 56
const track = 30
const border = 4

/** A knob that the player moves along a bar. */
export class Slider extends Component {
  /** Called when the player moves the knob, but not when the program does. */
  onChange: (progress: number) => void = () => {}
  private readonly fill = new Picture({ frame: 'progress', height: track - 2 * border, pin: { left: border } })
  private readonly knob = new Picture({ frame: 'toggle-knob', width: knob, height: knob })
  private value: number

  constructor({ progress = 0, change, ...props }: SliderProps = {}) {
    super()
    this.value = progress
    const bar = new Picture({ frame: 'pill-30', height: track, pin: { left: 0, right: 0 } })
    new Node({ width: 400, ...props, height: knob, children: [bar, this.fill, this.knob] }).attach(this)
    if (change) this.onChange = change
    this.node.view.hitArea = new TouchTarget(this.node)
    this.onResize()
  }

  get progress() {
    return this.value
  }
  set progress(progress: number) {
    this.value = Math.max(0, Math.min(progress, 1))
    const { width } = this.node
    // The knob's middle stays half a knob inside both ends. At width 400 and value 0.75 the way is
    // 344 * 0.75 = 258, so the knob's x is 86 and the fill is 286 wide.
    const way = (width - knob) * this.value
    this.knob.node.x = way + (knob - width) / 2
    this.fill.node.width = way + knob / 2
  }

  override onResize() {
    this.progress = this.value
  }

  protected override onLoad() {
    this.node.view.cursor = 'pointer'
    const follow = (x: number) => {
      const { node } = this
      // Reverses the setter's sum: 86 to the right of node.x gives 86 / 344 + 0.5 = 0.75.
      this.progress = (x - node.x) / (node.width - knob) + 0.5
      this.onChange(this.value)
    }
    this.addCleanup(
      onTouch(this.node, {
        start: follow,
        // The value follows a moving finger only while the claim succeeds, but the first touch
        // counts at once.
        move: (_dx, _dy, x) => claimTouch(this.node) && follow(x),
      }),
    )
  }
}

export const slider = (props: SliderProps = {}) => new Slider(props)

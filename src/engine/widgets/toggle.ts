/*
 * A switch that keeps its state in one boolean, from which the frame of the track and the place of
 * the knob are derived. A press goes through the checked setter and then reports to onChange;
 * program code that uses the setter reports nothing.
 */
import { cubicOut } from '../ease'
import { Node, type NodeProps } from '../node'
import { stopTweens, tween } from '../tween'
import { Picture } from './picture'
import { Pressable } from './pressable'

export interface ToggleProps extends Omit<NodeProps, 'layout' | 'children'> {
  checked?: boolean
  caption: string
  change?: (checked: boolean) => void
}

/**
 * From the centre to either side. The knob's edge reaches 21 + 20 = 41 of the track's half width
 * of 46, which leaves 5.
 */
const travel = 21

export class Toggle extends Pressable {
  /** Called when the player switches it, but not when the program does. */
  onChange: (checked: boolean) => void = () => {}
  private readonly track: Picture
  private readonly knob: Picture
  private on: boolean

  constructor(props: ToggleProps) {
    super()
    this.on = props.checked ?? false
    this.track = new Picture({ frame: this.trackFrame, width: 92, height: 50 })
    this.knob = new Picture({ frame: 'toggle-knob', width: 40, height: 40, x: this.knobAt })
    new Node({ ...props, width: 92, height: 50, children: [this.track, this.knob] }).attach(this)
    if (props.change) this.onChange = props.change
    this.onPress = () => {
      this.checked = !this.on
      this.onChange(this.on)
    }
    this.listen(props.caption)
  }

  get checked() {
    return this.on
  }
  set checked(checked: boolean) {
    // An unchanged value must not restart the slide.
    if (checked === this.on) return
    this.on = checked
    this.track.frame = this.trackFrame
    stopTweens(this.knob.node)
    // Outside the active tree the knob jumps to its place without a slide.
    if (this.activeInTree) tween(this.knob.node).to({ x: this.knobAt }, 0.18, cubicOut)
    else this.knob.node.x = this.knobAt
  }

  private get trackFrame() {
    return this.on ? 'toggle-on' : 'toggle-off'
  }

  private get knobAt() {
    return this.on ? travel : -travel
  }
}

export const toggle = (props: ToggleProps) => new Toggle(props)

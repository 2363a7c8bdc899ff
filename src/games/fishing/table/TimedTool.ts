import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { radialFill } from '#engine/widgets/radialFill'

const size = 82

interface TimedToolProps extends NodeProps {
  icon: FrameName
  caption: string
}

/**
 * The button of a mode that lasts for some seconds and then cannot be used for a while. First its ring gets empty, then
 * a countdown shows when it can be used again.
 */
export class TimedTool extends Component {
  onStart: () => void = () => {}
  /** Called when its time is over, but not by `reset`. */
  onEnd: () => void = () => {}
  private readonly ring = radialFill({ width: size + 10, thickness: 6, colour: '#ffc94d' })
  private readonly face = picture('fishing-tool', { width: size, height: size })
  private readonly icon
  private readonly rest = numberLabel({ size: 30, colour: '#e9ecff' })
  private readonly button
  private duration = 0
  private coolDown = 0
  private left = 0
  private resting = 0

  constructor({ icon, caption, ...props }: TimedToolProps) {
    super()
    this.icon = picture(icon, { width: size * 0.6, height: size * 0.6 }).node
    this.button = iconButton({ width: size, caption, press: () => this.use() })
    for (const part of [this.face, this.ring, this.icon, this.rest]) this.button.node.add(part)
    new Node({ width: size, height: size, ...props, children: [this.button] }).attach(this)
    this.show()
  }

  /** How long the mode lasts, and how long the player must wait afterwards. In seconds. */
  setTimes(duration: number, coolDown: number) {
    this.duration = duration
    this.coolDown = coolDown
  }

  get isOn() {
    return this.left > 0
  }

  /** Makes the mode ready, or starts the countdown with so many seconds. */
  reset(resting = 0) {
    this.left = 0
    this.resting = Math.max(resting, 0)
    this.show()
  }

  protected override update(seconds: number) {
    if (this.left > 0) {
      this.left = Math.max(this.left - seconds, 0)
      if (this.left === 0) this.end()
      this.show()
    } else if (this.resting > 0) {
      this.resting = Math.max(this.resting - seconds, 0)
      this.show()
    }
  }

  private use() {
    this.left = this.duration
    this.show()
    this.onStart()
  }

  private end() {
    this.resting = this.coolDown
    this.onEnd()
  }

  private show() {
    const isResting = this.resting > 0
    this.button.interactable = !isResting && !this.isOn
    // A disabled button is pale, but here the countdown must be readable.
    this.button.node.opacity = 255
    this.face.frame = isResting ? 'fishing-tool-off' : 'fishing-tool'
    this.ring.share = this.duration ? this.left / this.duration : 0
    this.icon.active = !isResting
    this.rest.node.active = isResting
    this.rest.text = `${Math.round(this.resting)}s`
  }
}

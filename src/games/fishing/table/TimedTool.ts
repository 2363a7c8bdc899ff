/*
 * Draws a tool button from the state of its `TimedMode`, which it only reads. Presses go to the
 * `press` function it was given. Nothing is remembered between frames: `update` works out the
 * face, ring, icon and countdown again each time.
 */
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { Node, type NodeProps } from '#engine/node'
import { iconButton } from '#engine/widgets/iconButton'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { radialFill } from '#engine/widgets/radialFill'
import type { TimedMode } from '../game/TimedMode'

const size = 82

interface TimedToolProps extends NodeProps {
  mode: TimedMode
  icon: FrameName
  caption: string
  press: () => void
}

/** The button of a timed mode. First its ring gets empty, then a countdown shows when it can be used again. */
export class TimedTool extends Component {
  private readonly ring = radialFill({ width: size + 10, thickness: 6, colour: '#ffc94d' })
  private readonly face = picture('fishing-tool', { width: size, height: size })
  private readonly icon
  private readonly rest = numberLabel({ size: 30, colour: '#e9ecff' })
  private readonly button
  private readonly mode

  constructor({ mode, icon, caption, press, ...props }: TimedToolProps) {
    super()
    this.mode = mode
    this.icon = picture(icon, { width: size * 0.6, height: size * 0.6 }).node
    this.button = iconButton({ width: size, caption, press })
    for (const part of [this.face, this.ring, this.icon, this.rest]) this.button.node.add(part)
    // `props` can replace the width and height of this outer node, but not its children.
    new Node({ width: size, height: size, ...props, children: [this.button] }).attach(this)
  }

  /**
   * Brings the button up to date at once, so that it does not appear with the state from before it
   * was hidden.
   */
  protected override onEnable() {
    this.update()
  }

  protected override update() {
    const { isReady, resting, left, duration } = this.mode
    const isResting = resting > 0
    if (this.button.interactable !== isReady) this.button.interactable = isReady
    // A disabled button is pale, but here the countdown must be readable.
    this.button.node.opacity = 255
    this.face.frame = isResting ? 'fishing-tool-off' : 'fishing-tool'
    // The share that is left, for example 3 of 12 seconds gives 0.25. A duration of 0 gives an
    // empty ring instead of a division by zero.
    this.ring.share = duration ? left / duration : 0
    this.icon.active = !isResting
    this.rest.node.active = isResting
    // Rounded to the nearest second, so the last half second can read `0s` while the tool is still
    // resting.
    this.rest.text = `${Math.round(resting)}s`
  }
}

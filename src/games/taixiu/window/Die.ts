/*
 * A die that rolls with hops towards its resting place and then shows its number. Rolling is one
 * tween on the node, and both its end and an early stop go through lie, which restores place,
 * angle and face.
 */
import { Component } from '#engine/component'
import { numberedFrame } from '#engine/frames'
import { stopTweens, tween } from '#engine/tween'
import { type Picture, picture } from '#engine/widgets/picture'

const size = 72
const rollingFaces = 4
/** Pictures per second while it rolls. */
const pace = 14
const hops = 4
const highest = 70

/** One of the three dice. */
export class Die extends Component {
  private readonly face: Picture
  private value = 1

  constructor(private readonly place: { x: number; y: number }) {
    super()
    this.face = picture('taixiu-die-1', { ...place, width: size, height: size })
    this.face.node.attach(this)
  }

  /** Rolls for this many seconds and then shows this number. */
  roll(value: number, seconds: number) {
    const { node } = this
    const { x, y } = this.place
    // Stored before the movement starts, so that stop can show the right number halfway through.
    this.value = value
    // The roll starts up to 60 to the left or right of the resting place.
    const from = (Math.random() - 0.5) * 120
    const turn = 360 * (Math.random() > 0.5 ? 1 : -1)
    stopTweens(node)
    let shown = -1
    tween(node)
      .run(seconds, share => {
        const left = 1 - share
        // With a roll of 2 seconds, share 0.5 gives floor(14) % 4 = 2, so the third rolling
        // picture is shown.
        const picture = Math.floor(share * seconds * pace) % rollingFaces
        if (picture !== shown) this.face.frame = numberedFrame('taixiu-roll', picture + 1)
        shown = picture
        node.x = x + from * left * left
        // The sine makes four hops, each lower than the one before because left falls to 0.
        node.y = y + Math.abs(Math.sin(share * Math.PI * hops)) * highest * left
        node.angle = turn * left * left
      })
      .call(() => this.lie(value))
  }

  /** Stops at once. */
  stop() {
    this.lie(this.value)
  }

  lie(value: number) {
    this.value = value
    stopTweens(this.node)
    Object.assign(this.node, this.place, { angle: 0 })
    this.face.frame = numberedFrame('taixiu-die', value)
  }
}

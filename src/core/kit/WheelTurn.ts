import { playCue } from '#core/sound/cues'
import { Component } from '#engine/component'
import { quadOut } from '#engine/ease'
import type { Node } from '#engine/node'
import type { Timer } from '#engine/timers'
import { stopTweens, tween } from '#engine/tween'
import { now } from '#engine/wallclock'

const turns = 5 * 360
export const turnSeconds = 2
/** While the wheel turns, its lamps change at this interval, in seconds. */
const lampSeconds = 0.25
const nod = 8
/** Shortest time between two ticks, in milliseconds. */
const tickPause = 80

export interface WheelTurnProps {
  wheel: Node
  /** The rim does not turn with the wheel. When it moves by `lampStep` degrees, its lamps change places. */
  rim: Node
  lampStep: number
  /** The size of one field, in degrees. */
  field: number
  /** Returns the pointer, which moves a little at each spoke. */
  pointer: () => Node
}

/** Turns a ring several times round, until it stands at the angle `rest`. It always takes the same time. */
export function rotateTo(ring: Node, rest: number, turned: (angle: number) => void = () => {}, clockwise = true) {
  const from = ring.angle % 360
  const sign = clockwise ? 1 : -1
  const way = sign * (turns + (((((rest - from) * sign) % 360) + 360) % 360))
  stopTweens(ring)
  return tween(ring).run(
    turnSeconds,
    share => {
      ring.angle = from + share * way
      turned(ring.angle)
    },
    quadOut,
  )
}

/** Turns a wheel of fortune, with blinking lamps, ticks and a moving pointer. */
export class WheelTurn extends Component {
  private spoke = 0
  private heardAt = 0
  private lamps: Timer | null = null

  constructor(private readonly props: WheelTurnProps) {
    super()
  }

  /** Turns the wheel until it stands at the angle `rest`. */
  turnTo(rest: number, ended: () => void, clockwise = true) {
    const { wheel, rim, lampStep } = this.props
    this.lamps?.cancel()
    this.lamps = this.every(lampSeconds, () => {
      rim.angle = rim.angle ? 0 : lampStep
    })
    rotateTo(wheel, rest, angle => this.tick(angle, clockwise), clockwise).call(() => {
      this.lamps?.cancel()
      ended()
    })
  }

  private tick(angle: number, clockwise: boolean) {
    const { field, pointer } = this.props
    const spoke = Math.floor((angle + field / 2) / field)
    if (spoke === this.spoke) return
    this.spoke = spoke
    // The wheel passes more spokes than a player could hear, so some ticks are left out.
    if (now() - this.heardAt < tickPause) return
    this.heardAt = now()
    playCue('countdown')
    const node = pointer()
    stopTweens(node)
    node.angle = clockwise ? -nod : nod
    tween(node).to({ angle: 0 }, 0.14)
  }
}

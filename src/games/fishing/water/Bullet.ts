import { type Point, wall } from './field'

/** How often a bullet returns from the walls. At the next wall it disappears. */
const bounces = 4

/** Seconds for which the net is shown. */
export const exploreDuration = 0.8

export interface BulletProps extends Point {
  angle: number
  /** When it was fired, on the server's clock. */
  born: number
  /** Units per second. */
  speed: number
  radius: number
  /** From 1 to 4. */
  type: number
  /** The id of the only fish that it can hit. With 0 or less it can hit any. */
  target: number
}

/**
 * A bullet flies to and fro between -limit and limit. These two calculate how often it has turned on a way of this
 * length, and where it is.
 */
const turnsOf = (way: number, limit: number) => Math.floor((way + limit) / (2 * limit))
const placeOf = (way: number, limit: number, turns: number) => (turns % 2 ? -1 : 1) * (way - turns * 2 * limit)

/** One shot. Its place is calculated from the time, so it does not depend on the frames. */
export class Bullet {
  x: number
  y: number
  angle: number
  targetFishId: number
  isGone = false
  /** When its net has opened. From then on it stays at its place. */
  hitAt: number | null = null
  private readonly wayX: number
  private readonly wayY: number

  constructor(readonly props: BulletProps) {
    this.x = props.x
    this.y = props.y
    this.angle = props.angle
    this.targetFishId = props.target
    this.wayX = Math.cos(props.angle)
    this.wayY = Math.sin(props.angle)
  }

  flyTo(time: number) {
    const { props, wayX, wayY } = this
    if (this.hitAt !== null) {
      this.isGone ||= time >= this.hitAt + exploreDuration * 1000
      return
    }
    const way = (props.speed * Math.max(time - props.born, 0)) / 1000
    const toX = props.x + wayX * way
    const toY = props.y + wayY * way
    const turnsX = turnsOf(toX, wall.x)
    const turnsY = turnsOf(toY, wall.y)
    this.x = placeOf(toX, wall.x, turnsX)
    this.y = placeOf(toY, wall.y, turnsY)
    if (turnsX || turnsY) this.angle = Math.atan2(turnsY % 2 ? -wayY : wayY, turnsX % 2 ? -wayX : wayX)
    this.isGone ||= Math.abs(turnsX) + Math.abs(turnsY) > bounces
  }

  get isFlying() {
    return !this.isGone && this.hitAt === null
  }

  mayHit(fishId: number) {
    return this.targetFishId <= 0 || this.targetFishId === fishId
  }

  /** Opens the net at the present place. */
  explore(time: number) {
    this.hitAt = time
  }
}

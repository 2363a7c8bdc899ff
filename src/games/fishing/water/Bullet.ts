import { type Point, wall } from './field'

/** It comes back from the walls this often, and ends at the next one. */
const bounces = 4

/** Seconds that the net shows. */
export const exploreDuration = 0.8

export const usualSpeed = 3000

export interface BulletProps extends Point {
  angle: number
  /** When it left, by the server's clock. */
  born: number
  /** Units a second. */
  speed: number
  radius: number
  /** 1 to 4. */
  type: number
  /** The only fish that it can hit; 0 or less is any. */
  target: number
}

/** A way that runs to and fro between -limit and limit, and how often it has turned. */
function folded(way: number, limit: number): readonly [place: number, turns: number] {
  const turns = Math.floor((way + limit) / (2 * limit))
  const rest = way - turns * 2 * limit
  return [turns % 2 ? -rest : rest, Math.abs(turns)]
}

/** One shot: where it is follows from when and how it was fired. */
export class Bullet {
  x: number
  y: number
  angle: number
  targetFishId: number
  isGone = false
  /** When its net opened; it hangs there. */
  hitAt: number | null = null

  constructor(readonly props: BulletProps) {
    this.x = props.x
    this.y = props.y
    this.angle = props.angle
    this.targetFishId = props.target
  }

  flyTo(time: number) {
    const { props } = this
    if (this.hitAt !== null) {
      this.isGone ||= time >= this.hitAt + exploreDuration * 1000
      return
    }
    const way = (props.speed * Math.max(time - props.born, 0)) / 1000
    const [wayX, wayY] = [Math.cos(props.angle), Math.sin(props.angle)]
    const [x, turnsX] = folded(props.x + wayX * way, wall.x)
    const [y, turnsY] = folded(props.y + wayY * way, wall.y)
    this.x = x
    this.y = y
    if (turnsX + turnsY > 0) this.angle = Math.atan2(turnsY % 2 ? -wayY : wayY, turnsX % 2 ? -wayX : wayX)
    this.isGone ||= turnsX + turnsY > bounces
  }

  get isFlying() {
    return !this.isGone && this.hitAt === null
  }

  mayHit(fishId: number) {
    return this.targetFishId <= 0 || this.targetFishId === fishId
  }

  /** Opens its net where it is. */
  explore(time: number) {
    this.hitAt = time
  }
}

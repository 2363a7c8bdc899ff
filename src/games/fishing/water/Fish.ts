import { mirrored, mirroredAngle, type Point, type Seat } from './field'
import { type PathPoint, type Swim, swimAt, type Track, trackOf } from './path'

/** The server's data about a fish. When a fish is gone, the next one can get the same id. */
export interface FishRecord {
  id: number
  /** Its health. At 0 or less it is dead. */
  h: number
  /** Its kind, from 0 to 24. */
  t: number
  /** The length of its body, and its height. */
  H: number
  w: number
  dx: number
  dy: number
  px: number
  py: number
  path: readonly PathPoint[]
}

const nowhere: Track = { points: [{ x: 0, y: 0, t: 0 }], angles: [0] }

/** One fish of the table. When the server uses its id again, it becomes the next fish. */
export class Fish implements Swim {
  type = -1
  isDie = true
  length = 0
  breadth = 0
  x = 0
  y = 0
  angle = 0
  bend = 0
  /** When a shot has hit it last. */
  hurtAt = Number.NEGATIVE_INFINITY
  private track = nowhere

  constructor(readonly id: number) {}

  /**
   * Takes new data at this time of the server's clock. `seat` is the player's own, because each player sees the table
   * from his side.
   */
  setData(record: FishRecord, seat: Seat, now: number) {
    if (record.h <= 0 || record.path.length === 0) return this.die()
    const place = mirrored(seat, { x: record.px, y: record.py })
    const heading = mirroredAngle(seat, Math.atan2(record.dy, record.dx))
    const path = record.path.map(point => ({ ...mirrored(seat, point), t: point.t }))
    this.track = trackOf(path, place, heading, now)
    this.type = record.t
    this.length = record.H
    this.breadth = record.w
    this.isDie = false
    this.swimTo(now)
  }

  swimTo(time: number) {
    if (!this.isDie) swimAt(this.track, time, this)
  }

  die() {
    this.isDie = true
  }

  /** The point at which guns aim. */
  get head(): Point {
    const ahead = this.length / 2
    return { x: this.x + Math.cos(this.angle) * ahead, y: this.y + Math.sin(this.angle) * ahead }
  }

  /** True when the circle touches the body. The body counts as a rectangle that turns with the fish. */
  meets(x: number, y: number, radius: number) {
    const dx = x - this.x
    const dy = y - this.y
    const reach = (this.length + this.breadth) / 2 + radius
    if (Math.abs(dx) > reach || Math.abs(dy) > reach) return false
    const cos = Math.cos(this.angle)
    const sin = Math.sin(this.angle)
    const along = Math.max(Math.abs(dx * cos + dy * sin) - this.length / 2, 0)
    const across = Math.max(Math.abs(dy * cos - dx * sin) - this.breadth / 2, 0)
    return along ** 2 + across ** 2 < radius ** 2
  }
}

import { mirrored, mirroredAngle, type Point, type Seat } from './field'
import { type PathPoint, type Swim, swimAt, type Track, trackOf } from './path'

/** What the server tells about a fish. It reuses the record's id for the next fish. */
export interface FishRecord {
  id: number
  /** Health: 0 or less is dead. */
  h: number
  /** Kind, 0 to 24. */
  t: number
  /** Length of its body along its heading, and its breadth. */
  H: number
  w: number
  dx: number
  dy: number
  px: number
  py: number
  path: readonly PathPoint[]
}

const nowhere: Track = { points: [{ x: 0, y: 0, t: 0 }], angles: [0] }

/** One fish of the table, and the next one when the server reuses it. */
export class Fish implements Swim {
  type = -1
  isDie = true
  length = 0
  breadth = 0
  x = 0
  y = 0
  angle = 0
  bend = 0
  /** When a shot hit it last. */
  hurtAt = Number.NEGATIVE_INFINITY
  private track = nowhere

  constructor(readonly id: number) {}

  /** Takes a record at this time of the server, as the player of this seat sees it. */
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

  /** The point that guns aim at. */
  get head(): Point {
    const ahead = this.length / 2
    return { x: this.x + Math.cos(this.angle) * ahead, y: this.y + Math.sin(this.angle) * ahead }
  }

  /** Does the circle touch its body, a box that turns with it? */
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

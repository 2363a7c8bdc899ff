/** Two measurements can differ by some milliseconds although no clock was changed. */
const slack = 100

/** Estimates the time on the server's clock, from the fastest ping so far. All times are in milliseconds. */
export class ServerClock {
  /** How long the last ping took, and the fastest one. */
  PING = 0
  MIN_PING = -1
  /** Our clock minus the server's clock, at the end of the fastest ping. */
  TIME_DISTANCE = 0

  /** Call it after each ping, with our time when it was sent and answered, and the server's time in the answer. */
  take(sent: number, received: number, server: number) {
    this.PING = received - sent
    const distance = received - server
    const isFaster = this.MIN_PING < 0 || this.PING < this.MIN_PING
    if (!isFaster && !this.hasMoved(distance)) return
    this.MIN_PING = this.PING
    this.TIME_DISTANCE = distance
  }

  /** The server's time that belongs to a time on our clock. */
  at(local: number) {
    return this.MIN_PING < 0 ? local : Math.round(local - this.TIME_DISTANCE + this.MIN_PING / 2)
  }

  /** True when the two measurements contradict each other. Then somebody has changed one of the clocks. */
  private hasMoved(distance: number) {
    return distance - this.PING > this.TIME_DISTANCE + slack || distance < this.TIME_DISTANCE - this.MIN_PING - slack
  }
}

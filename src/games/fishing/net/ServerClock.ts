/** Clocks differ by a few ms from one reading to the next. */
const slack = 100

/** Guesses the server's clock from the fastest exchange so far. All times are milliseconds. */
export class ServerClock {
  /** How long the last exchange took, and the fastest one. */
  PING = 0
  MIN_PING = -1
  /** Our clock minus the server's, when the fastest exchange ended. */
  TIME_DISTANCE = 0

  /** An exchange: our time at its start and its end, and what the server said. */
  take(sent: number, received: number, server: number) {
    this.PING = received - sent
    const distance = received - server
    const isFaster = this.MIN_PING < 0 || this.PING < this.MIN_PING
    if (!isFaster && !this.hasMoved(distance)) return
    this.MIN_PING = this.PING
    this.TIME_DISTANCE = distance
  }

  /** The server's time at this time of ours. */
  at(local: number) {
    return this.MIN_PING < 0 ? local : Math.round(local - this.TIME_DISTANCE + this.MIN_PING / 2)
  }

  /** Both exchanges cannot be true: somebody has set one of the clocks since. */
  private hasMoved(distance: number) {
    return distance - this.PING > this.TIME_DISTANCE + slack || distance < this.TIME_DISTANCE - this.MIN_PING - slack
  }
}

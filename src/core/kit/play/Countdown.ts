import { now } from '#engine/wallclock'

/** The seconds left in a phase, by the clock, so that they are right also after a sleep. */
export class Countdown {
  private endsAt = 0
  private phase = ''

  /** Seconds that no phase lasts: what the server tells from there on starts nothing. */
  constructor(private readonly tooLong = 60) {}

  /** Within a phase the seconds only go down: a message that was long on its way changes nothing. */
  set(seconds: number, phase: string) {
    const left = this.seconds
    const isNext = phase !== this.phase || left <= 1
    if (seconds >= (isNext ? this.tooLong : left)) return
    this.phase = phase
    this.endsAt = now() + seconds * 1000
  }

  /** Whole seconds; 0 when none are left. */
  get seconds() {
    return Math.ceil(this.left)
  }

  /** With their fractions, for what moves evenly. */
  get left() {
    return Math.max((this.endsAt - now()) / 1000, 0)
  }
}

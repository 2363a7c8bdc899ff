import { now } from '#engine/wallclock'

/** Counts the seconds that are left in a phase. It uses the clock, so it is right also after the phone has slept. */
export class Countdown {
  private endsAt = 0
  private phase = ''

  /** A countdown of `tooLong` seconds or more is ignored, if no phase of the game lasts that long. */
  constructor(private readonly tooLong = Number.POSITIVE_INFINITY) {}

  /** In the same phase the countdown can only get shorter. So a late message does not add time. */
  set(seconds: number, phase: string) {
    const left = this.seconds
    const isNext = phase !== this.phase || left <= 1
    if (seconds >= (isNext ? this.tooLong : left)) return
    this.phase = phase
    this.endsAt = now() + seconds * 1000
  }

  /** Forgets the time, for example because a phase has begun whose length is not known yet. */
  clear() {
    this.endsAt = 0
  }

  /** Whole seconds, rounded up. 0 when the time is over. */
  get seconds() {
    return Math.ceil(this.left)
  }

  /** The exact seconds, for smooth movements. */
  get left() {
    return Math.max((this.endsAt - now()) / 1000, 0)
  }
}

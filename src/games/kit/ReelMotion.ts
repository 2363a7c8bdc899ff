import { quadOut } from '#engine/ease'

export interface ReelLook {
  /** How many symbols of a reel are visible. There is one more above them, which comes in next. */
  rows: number
  /** How far the reel moves back before it starts, and beyond its end when it stops. In rows. */
  bounce: number
}

/** Called for each reel while it moves. */
export interface ReelEvents {
  /** The reel has moved back and starts to turn. */
  turning(): void
  /** All symbols have moved down by one row, and a new one comes in at the top. */
  shift(isLanding: boolean): void
  /** The reel has reached its end. It still springs back a little. */
  knock(): void
  stopped(): void
}

const pulling = 0.06
const springing = 0.18

type Phase = 'still' | 'pulling' | 'turning' | 'landing' | 'springing'

/** How a reel moves: a little back, then it turns, lands on its result and springs back. */
export class ReelMotion {
  /** How far the symbols are below their places, in rows. */
  offset = 0
  private phase: Phase = 'still'
  private time = 0
  private passed = 0
  /** Symbols per second. */
  private speed = 0

  constructor(
    private readonly look: ReelLook,
    private readonly events: ReelEvents,
  ) {}

  get isStill() {
    return this.phase === 'still'
  }

  start(speed: number) {
    this.speed = speed
    this.begin('pulling')
  }

  /** From now on the symbols of the result come in. The lowest one is the first. */
  land(speed: number) {
    this.speed = speed
    this.passed = 0
    this.begin('landing')
  }

  reset() {
    this.phase = 'still'
    this.offset = 0
  }

  step(seconds: number) {
    this.time += seconds
    if (this.phase === 'pulling') this.pullBack()
    else if (this.phase === 'springing') this.springBack()
    else if (this.phase !== 'still') this.turn(seconds)
  }

  private begin(phase: Phase) {
    this.phase = phase
    this.time = 0
  }

  private pullBack() {
    const share = this.time / pulling
    this.offset = -this.look.bounce * quadOut(Math.min(share, 1))
    if (share < 1) return
    this.begin('turning')
    this.events.turning()
  }

  private turn(seconds: number) {
    this.offset += seconds * this.speed
    while (this.offset >= 1) {
      this.offset--
      const isLanding = this.phase === 'landing'
      this.events.shift(isLanding)
      // All rows of the result are in, and one more symbol above them.
      if (!isLanding || ++this.passed <= this.look.rows) continue
      this.offset = 0
      this.begin('springing')
      return this.events.knock()
    }
  }

  private springBack() {
    const share = Math.min(this.time / springing, 1)
    this.offset = this.look.bounce * Math.sin(Math.PI * share) * (1 - share * 0.4)
    if (share < 1) return
    this.reset()
    this.events.stopped()
  }
}

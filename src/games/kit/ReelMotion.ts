import { quadOut } from '#engine/ease'

export interface ReelLook {
  /** That are seen; the reel has one more above them, from which the next symbol comes. */
  rows: number
  /** How far it is drawn back before it starts, and springs when it stops, in rows. */
  bounce: number
}

/** What happens on the way, for the reel that moves. */
export interface ReelEvents {
  /** It has been drawn back and turns from now on. */
  turning(): void
  /** Every symbol has sunk by a row: the next one comes in above. */
  shift(isLanding: boolean): void
  /** It meets its end, a moment before it stands. */
  knock(): void
  stopped(): void
}

const pulling = 0.06
const springing = 0.18

type Phase = 'still' | 'pulling' | 'turning' | 'landing' | 'springing'

/** How reels move: drawn back, turning, landing on their result, and a little spring at the end. */
export class ReelMotion {
  /** How far the symbols have moved down from their rows, in rows. */
  offset = 0
  private phase: Phase = 'still'
  private time = 0
  private passed = 0
  /** Symbols that pass in a second. */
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

  /** The next symbols that come in are the result, from the lowest row upwards. */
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
      // The result stands in its rows, and one symbol above it.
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

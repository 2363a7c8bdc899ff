import { now } from '#engine/wallclock'

/** The four dice that decide about the jackpot, as the server sends them. */
export interface JackpotDice {
  Dice1: number
  Dice2: number
  Dice3: number
  Dice4: number
}

/** Null means that there is nothing to see yet. */
export type ReelFace = number | 'turning' | null

const dice = [0, 1, 2, 3] as const
/** Seconds between two dice that stop. */
const gap = 0.1
/** The jackpot is won when all dice show this face. */
const winning = 6

/**
 * What the four dice of the reel show. They follow the clock, so a player who comes back to a hidden page sees the
 * result, too.
 */
export class ReelDice {
  private told: readonly number[] = []
  private isTurning = false
  private stopsOn: readonly number[] = []
  /** The time when the first die stops, in milliseconds. */
  private stopsAt = 0

  /** The faces on which the reel stops next. They stay until the server sends others. */
  tell({ Dice1, Dice2, Dice3, Dice4 }: JackpotDice) {
    this.told = [Dice1, Dice2, Dice3, Dice4].map(Number)
  }

  turn() {
    this.isTurning = true
  }

  /** Dice that do not turn show the result at once. */
  stop() {
    if (this.told.length === 0) return
    if (this.isTurning) this.stopsAt = now()
    this.isTurning = false
    this.stopsOn = this.told
  }

  get faces(): readonly ReelFace[] {
    if (this.isTurning) return dice.map(() => 'turning')
    return dice.map(at => (now() < this.stopsAt + at * gap * 1000 ? 'turning' : (this.stopsOn[at] ?? null)))
  }

  get isWon() {
    return this.faces.every(face => face === winning)
  }
}

import { type AccumulateGame, fullPoints, type SpinData } from '#games/slots/engine/results'

const pieces = 9
const period = 300
const chance = 0.2
const shareOfStake = 0.05

/**
 * The nine pieces that a player must find within a period. A part of each stake is saved. If he finds all pieces, he
 * wins a multiple of the saved amount.
 */
export class Collection {
  private found = 0
  private saved = 0
  private endsAt = 0

  spin(SpinID: number, stake: number, completes: boolean, now = Date.now()): AccumulateGame {
    if (now >= this.endsAt) this.beginPeriod(now)
    this.saved += Math.round(stake * shareOfStake)
    if (completes) this.found = pieces
    else if (Math.random() < chance) this.found++
    const Kernel = 1 + Math.floor(this.found / 3)
    const record = { Kernel, Antiquity: this.found, Accumulate: this.saved, SpinID }
    if (this.found < pieces) return { ...record, EndTime: Math.ceil((this.endsAt - now) / 1000), PrizeValue: 0 }
    this.endsAt = 0
    return { ...record, EndTime: 0, PrizeValue: this.saved * Kernel }
  }

  private beginPeriod(now: number) {
    this.found = 0
    this.saved = 0
    this.endsAt = now + period * 1000
  }
}

const pointsOfLine = 5
const coefficients = [10, 5, 4, 3, 2, 1, 0]

/** Each pay line in a spin gives points. When the bar is full, it starts again at 0. */
export class Points {
  private points = 0

  spin(lines: number, stake: number, prize: number): Pick<SpinData, 'SpinCoefficient' | 'PointAccumulation'> {
    if (this.points >= fullPoints) this.points = 0
    this.points = Math.min(this.points + lines * pointsOfLine, fullPoints)
    const SpinCoefficient = coefficients.find(times => prize >= times * stake)!
    return { SpinCoefficient, PointAccumulation: this.points }
  }
}

import type { X2Game, X2Result } from '#games/slots/engine/results'
import { doubleUpTurns } from '#games/slots/engine/theme'
import { refuse } from '../../refusal'
import type { Purse } from './purse'

/**
 * The double-up: the player doubles a win or loses it. The win was already added to his balance, so the first turn
 * takes it away again.
 */
export class DoubleUp {
  private stake = 0
  /** How many turns he has won. */
  private step = 0

  constructor(private readonly purse: Purse) {}

  get isPlayed() {
    return this.step > 0
  }

  /** The state for a player who comes back to the game. */
  get game(): X2Game {
    return this.isPlayed ? { RoundPrize: this.stake, Step: this.step } : { RoundPrize: 0, Step: 0 }
  }

  /** Offers a new win. An older one is finished first. */
  offer(stake: number) {
    this.collect()
    this.stake = stake
  }

  play(wins: boolean): X2Result {
    if (this.stake === 0) refuse(-1008)
    if (!this.isPlayed) this.purse.take(this.stake)
    const Step = this.step + 1
    const prize = wins ? this.stake * 2 : 0
    this.stake = prize
    this.step = wins ? Step : 0
    const IsStop = !wins || Step === doubleUpTurns
    if (IsStop) this.collect()
    return { Balance: this.purse.balance(), Step, RoundPrize: prize, TotalPrize: prize, IsStop }
  }

  finish(): X2Result {
    const { stake, step } = this
    if (stake === 0) refuse(-1008)
    this.collect()
    return { Balance: this.purse.balance(), Step: step, RoundPrize: stake, TotalPrize: stake, IsStop: true }
  }

  /** Ends the double-up and adds the present amount to the balance. */
  collect() {
    if (this.isPlayed) this.purse.give(this.stake)
    this.stake = 0
    this.step = 0
  }
}

import type { CallEnd } from '#core/net/Calls'

/**
 * A server tells twice that it has taken a bet: it answers the call, and it sends a message about the bet. If the answer
 * gets lost, the message is enough. Without this, a player whose bet lies on the table would be told that it may be lost.
 */
export class BetNews {
  /** Messages whose bets have no answer. It is below zero while the message of an answered bet is on its way. */
  private unanswered = 0

  /** Call it when a message about one of the player's own bets arrives. */
  arrived() {
    this.unanswered++
  }

  /** How a bet really ended. */
  endOf(end: CallEnd): CallEnd {
    const isLost = end.is === 'silent' || end.is === 'cut'
    if (end.is === 'refused' || (isLost && this.unanswered <= 0)) return end
    this.unanswered--
    return isLost ? { is: 'taken' } : end
  }
}

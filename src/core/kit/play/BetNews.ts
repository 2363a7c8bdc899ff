import type { OnCallEnd } from '#core/net/Calls'
import type { GameCalls, Send } from './GameConnection'

interface SentBet {
  /** True when the server has sent a message about it. */
  isShown: boolean
}

/**
 * A server tells twice that it has taken a bet: it answers the call, and it sends a message about the bet. If the answer
 * gets lost, the message is enough. Without this, a player whose bet lies on the table would be told that it may be lost.
 */
export class BetNews {
  /** Bets that the server has sent no message about yet. The oldest comes first. */
  private waiting: readonly SentBet[] = []

  /** Sends a bet. `onEnd` learns how it really ended. Returns false when there is no connection. */
  send(connection: GameCalls, bet: Send, onEnd: OnCallEnd): boolean {
    const sent: SentBet = { isShown: false }
    const id = connection.call(bet, end => {
      // After a lost connection no message comes any more. After an answer it may still be on its way.
      if (end.is === 'cut') this.waiting = []
      else if (end.is !== 'taken') this.waiting = this.waiting.filter(one => one !== sent)
      const isUnanswered = end.is === 'cut' || end.is === 'silent'
      onEnd(isUnanswered && sent.isShown ? { is: 'taken' } : end)
    })
    if (id !== null) this.waiting = [...this.waiting, sent]
    return id !== null
  }

  /** Call it when a message about one of the player's own bets arrives. He may have bet in another window. */
  arrived() {
    const [bet, ...others] = this.waiting
    this.waiting = others
    if (bet) bet.isShown = true
  }
}

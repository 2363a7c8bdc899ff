import type { Account } from '../../accounts'
import { refuse } from '../../refusal'
import { playersOf } from './bets'
import type { Session } from './session'

/** The share of the jackpot that is paid extra. The main part is paid with the bets. */
const part = 0.1
const refusal = -17

/** An extra reward for the winners of the last jackpot. Each gets it once, and only if he asks for it. */
export class JackpotReward {
  private sessionId = 0
  private amounts = new Map<Account, number>()

  offer(session: Session) {
    this.sessionId = session.id
    this.amounts = new Map(
      playersOf(session.bets).map(player => {
        const shares = session.bets.filter(({ account }) => account === player).map(bet => session.share(bet))
        return [player, Math.floor(shares.reduce((sum, share) => sum + share, 0) * part)]
      }),
    )
  }

  claim(player: Account, sessionId: number) {
    const amount = sessionId === this.sessionId ? this.amounts.get(player) : 0
    if (!amount) refuse(refusal, 'Bạn không có thưởng nổ hũ để nhận')
    this.amounts.delete(player)
    return amount
  }
}

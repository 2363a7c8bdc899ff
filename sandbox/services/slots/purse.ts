import type { GameId } from '#core/config/games'
import type { Account } from '../../accounts'
import type { Ledger } from '../../ledger'
import { refuse } from '../../refusal'

/** The money from which stakes are paid and to which prizes are added: the player's balance, or play money. */
export interface Purse {
  /** Below 0 in trial play. */
  accountId: number
  balance(): number
  take(amount: number): void
  give(amount: number): void
}

export const realPurse = (player: Account, ledger: Ledger, game: GameId): Purse => ({
  accountId: player.info.AccountID,
  balance: () => player.info.Balance,
  take: amount => ledger.bet(player, amount, game),
  give: amount => ledger.win(player, amount, game),
})

export function trialPurse(balance = 50_000_000): Purse {
  let left = balance
  return {
    accountId: -1,
    balance: () => left,
    take: amount => void (left >= amount ? (left -= amount) : refuse(-504)),
    give: amount => void (left += amount),
  }
}

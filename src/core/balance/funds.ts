import { LobbyController } from '#core/controllers/LobbyController'
import { BalanceController } from './BalanceController'

/**
 * Ask here before the player is told that he has too little money. The known balance may be old: money also comes while
 * no connection tells it, such as from a lottery's draw or from his other device.
 */

/**
 * The balance for a bet of this amount. A bet cannot wait: if the balance is too small, the account is read meanwhile, so
 * that the next press is decided by the new one.
 */
export function balanceFor(amount: number): number {
  const balance = BalanceController.getBalance()
  if (balance < amount) void LobbyController.awaitAccountInfo()
  return balance
}

/**
 * For an order of this amount, or for entering a game: if the balance is too small, wait for this promise and look again.
 * Null means that there is nothing to wait for. Without an answer the old balance decides.
 */
export function readIfShort(amount: number): Promise<void> | null {
  return BalanceController.getBalance() < amount ? (LobbyController.awaitAccountInfo() ?? null) : null
}

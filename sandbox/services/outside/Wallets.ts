/*
 * Keeps a separate amount for each account and wallet name, and converts on the way in and out.
 * Both directions go through the ledger first and change the wallet last, so an error in the
 * ledger leaves the wallet as it was.
 */
import type { Account } from '../../accounts'
import type { Ledger } from '../../ledger'
import { refuse } from '../../refusal'

/** Because of rounding errors, 829.9999999 must count as 830. */
const rounding = 1e-6

/** The money that players have in the wallets of other makers. */
export class Wallets {
  private readonly amounts = new WeakMap<Account, Map<string, number>>()

  constructor(private readonly ledger: Ledger) {}

  of(account: Account): Record<string, number> {
    return Object.fromEntries(this.amounts.get(account) ?? [])
  }

  /** Only whole units arrive. The rest stays with the player. */
  deposit(account: Account, wallet: string, amount: number, per: number): number {
    // At a rate of 0.83, 1001 gives 830.83, so 830 arrive. The next step takes 830 / 0.83 = 1000,
    // and 1 stays with the player. An amount of 1 gives 0 and is refused.
    const received = Math.floor(amount * per + rounding)
    if (received <= 0) refuse(-1, 'Số tiền quá nhỏ')
    this.ledger.take(account, Math.round(received / per), `Chuyển vào ví game ${wallet}`)
    return this.change(account, wallet, received)
  }

  withdraw(account: Account, wallet: string, amount: number, per: number): number {
    // A wallet that was never used counts as 0, so nothing can be withdrawn from it.
    if (amount <= 0 || amount > (this.of(account)[wallet] ?? 0)) refuse(-1, 'Số dư trong ví không đủ')
    this.ledger.give(account, Math.floor(amount / per + rounding), `Rút từ ví game ${wallet}`)
    return this.change(account, wallet, -amount)
  }

  private change(account: Account, wallet: string, amount: number): number {
    const own = this.amounts.get(account) ?? new Map<string, number>()
    this.amounts.set(account, own)
    own.set(wallet, (own.get(wallet) ?? 0) + amount)
    return own.get(wallet)!
  }
}

/*
 * Works out how far a player's deposits have come towards each reward, and remembers which rewards
 * he took. `of` calculates the offers anew from the cashier's list at each call, and `take` relies
 * on the same calculation, so both go by one status. Only the taken types are stored.
 */
import type { Account } from '../../accounts'
import { type Cashier, PaymentState } from '../../cashier'
import { refuse } from '../../refusal'

export interface Offer {
  title: string
  description: string
  deposit: number
  process: string
  reward: number
  percent: number
  /** 0: not reached yet. 1: can be taken. 2: was taken. */
  status: number
}

interface Rule {
  title: string
  gateway: string
  goal: number
  reward: number
  /** What players with a past have paid in already, so that all states can be seen. */
  start: number
}

const banks = 'Ngân hàng'
const wallets = 'Ví điện tử'
const cards = 'Thẻ cào'
/**
 * Rules can share a gateway, and a deposit then counts for both: 1,000,000 by bank reaches the
 * goals of `bank_30` and `bank`.
 */
const rules: Record<string, Rule> = {
  bank_30: { title: `${banks} +30%`, gateway: banks, goal: 1_000_000, reward: 300_000, start: 1_000_000 },
  momo_30: { title: `${wallets} +30%`, gateway: wallets, goal: 1_000_000, reward: 300_000, start: 350_000 },
  bank: { title: `${banks} X3`, gateway: banks, goal: 500_000, reward: 1_500_000, start: 500_000 },
  momo: { title: `${wallets} X3`, gateway: wallets, goal: 500_000, reward: 1_500_000, start: 500_000 },
  card: { title: `${cards} X3`, gateway: cards, goal: 200_000, reward: 600_000, start: 0 },
}
const takenAtStart = ['bank']

const written = (amount: number) => amount.toLocaleString('vi-VN')

/** The rewards for deposits, and how far each player has come. */
export class Offers {
  /**
   * Keyed by the account object itself, so an entry does not keep an account in memory.
   */
  private readonly taken = new WeakMap<Account, Set<string>>()

  constructor(private readonly cashier: Cashier) {}

  of(account: Account): Record<string, Offer> {
    // Withdrawals and payments that are not done do not count.
    const paid = this.cashier.list(account).filter(({ state, way }) => way === 'in' && state === PaymentState.DONE)
    return Object.fromEntries(
      Object.entries(rules).map(([type, { gateway, goal, reward, start, title }]) => {
        const own = paid.filter(payment => payment.gateway === gateway)
        // For `momo_30`, a player with a past starts at 350,000. A payment of 200,000 makes
        // 550,000, which is 55 percent and status 0.
        const deposit = own.reduce((sum, { amount }) => sum + amount, account.hasPast ? start : 0)
        const offer: Offer = {
          title,
          description: `Nạp đủ ${written(goal)} để nhận thưởng`,
          deposit,
          process: `${written(deposit)}/${written(goal)}`,
          reward,
          percent: Math.min(Math.floor((100 * deposit) / goal), 100),
          status: this.takenBy(account).has(type) ? 2 : deposit < goal ? 0 : 1,
        }
        return [type, offer]
      }),
    )
  }

  /** Returns the amount of the reward. */
  take(account: Account, type: string): number {
    const { reward, status } = this.of(account)[type] ?? refuse(-1, 'Khuyến mại không tồn tại')
    if (status === 2) refuse(-1, 'Bạn đã nhận thưởng này')
    if (status !== 1) refuse(-1, 'Bạn chưa nạp đủ để nhận thưởng')
    // Marked before the amount is returned, so a second call finds status 2 and is refused. Paying
    // the reward out is left to the caller.
    this.takenBy(account).add(type)
    return reward
  }

  private takenBy(account: Account): Set<string> {
    // The set is stored even on a mere look, so that a later `add` changes the one in the map.
    // Players with a past start with `bank` taken, which lets status 2 be seen.
    const known = this.taken.get(account) ?? new Set(account.hasPast ? takenAtStart : [])
    this.taken.set(account, known)
    return known
  }
}

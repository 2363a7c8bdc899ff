import type { Account } from '../../accounts'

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

const written = (amount: number) => amount.toLocaleString('vi-VN')

function offer(title: string, goal: number, deposit: number, reward: number): Offer {
  const percent = Math.min(Math.floor((100 * deposit) / goal), 100)
  return {
    title,
    description: `Nạp đủ ${written(goal)} để nhận thưởng`,
    deposit,
    process: `${written(deposit)}/${written(goal)}`,
    reward,
    percent,
    status: percent < 100 ? 0 : 1,
  }
}

/** The rewards for deposits, and how far each player has come. */
export class Offers {
  private readonly offers = new WeakMap<Account, Record<string, Offer>>()

  of(account: Account): Record<string, Offer> {
    const known = this.offers.get(account) ?? {
      bank_30: offer('Ngân hàng +30%', 1_000_000, 1_000_000, 300_000),
      momo_30: offer('Ví điện tử +30%', 1_000_000, 350_000, 300_000),
      bank: { ...offer('Ngân hàng X3', 500_000, 500_000, 1_500_000), status: 2 },
      momo: offer('Ví điện tử X3', 500_000, 500_000, 1_250_000),
      card: offer('Thẻ cào X3', 200_000, 0, 600_000),
    }
    this.offers.set(account, known)
    return known
  }
}

import type { Account } from './accounts'
import { refuse } from './refusal'

export type Purse = 'Balance' | 'SafeBalance'

export interface Entry {
  at: Date
  accountId: number
  purse: Purse
  /** Above 0 for money that the player got, below 0 for money that he paid. */
  amount: number
  balance: number
  reason: string
}

const notEnoughMoney = -504

/** All changes of balances go through this class. So no balance can fall below 0, and every change is recorded. */
export class Ledger {
  private readonly entries: Entry[] = []

  take(account: Account, amount: number, reason: string, purse: Purse = 'Balance') {
    check(amount)
    if (account.info[purse] < amount) refuse(notEnoughMoney, 'Số dư không đủ')
    this.move(account, -amount, reason, purse)
  }

  give(account: Account, amount: number, reason: string, purse: Purse = 'Balance') {
    check(amount)
    this.move(account, amount, reason, purse)
  }

  /** The newest comes first. */
  of(account: Account): Entry[] {
    return this.entries.filter(({ accountId }) => accountId === account.info.AccountID).reverse()
  }

  private move(account: Account, amount: number, reason: string, purse: Purse) {
    if (amount === 0) return
    const balance = (account.info[purse] += amount)
    this.entries.push({ at: new Date(), accountId: account.info.AccountID, purse, amount, balance, reason })
  }
}

function check(amount: number) {
  if (!Number.isSafeInteger(amount) || amount < 0) refuse(-232, 'Dữ liệu giao dịch không hợp lệ')
}

import type { Account } from './accounts'
import { refuse } from './refusal'

export type Purse = 'Balance' | 'SafeBalance'

export interface Entry {
  at: Date
  accountId: number
  purse: Purse
  /** Above 0 given, below 0 taken. */
  amount: number
  balance: number
  reason: string
}

const notEnoughMoney = -504

/** All play money moves here, so that no balance falls below 0 and every move can be read afterwards. */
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

  /** Newest first. */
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

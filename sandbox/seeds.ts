import type { Accounts } from './accounts'

/** Players in every state that the client tells apart. All have the same password. */
export function seed(accounts: Accounts) {
  const add = (userName: string, info: Parameters<Accounts['add']>[2]) =>
    accounts.add(userName, 'demo123456', { Balance: 5_000_000, AccountName: userName, ...info })

  add('demo01', { AccountName: 'DaiGia01', Balance: 12_500_000, SafeBalance: 2_000_000, VP: 1_250 })
  add('noname', { AccountName: null })
}

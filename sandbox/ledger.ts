import type { GameId } from '#core/config/games'
import type { Account } from './accounts'
import { nameOf } from './games'
import { addPoints } from './portal/benefits'
import { refuse } from './refusal'

export type Purse = 'Balance' | 'SafeBalance'

/** What a game has to do with a change of the balance. */
export interface Play {
  game: GameId
  part: 'bet' | 'refund' | 'win'
}

export interface Entry {
  at: Date
  accountId: number
  purse: Purse
  /** Above 0 for money that the player got, below 0 for money that he paid. */
  amount: number
  balance: number
  reason: string
  /** Null when the money has nothing to do with a game. */
  play: Play | null
}

const notEnoughMoney = -504
const words = { bet: 'Cược', refund: 'Hoàn cược', win: 'Thắng' }
const reasonOf = ({ game, part }: Play, detail: string) => `${words[part]} ${nameOf(game)} ${detail}`.trim()

/** All changes of balances go through this class. So no balance can fall below 0, and every change is recorded. */
export class Ledger {
  private readonly entries: Entry[] = []

  take(account: Account, amount: number, reason: string, purse: Purse = 'Balance') {
    this.pay(account, amount, reason, purse)
  }

  give(account: Account, amount: number, reason: string, purse: Purse = 'Balance') {
    check(amount)
    this.move(account, amount, reason, purse)
  }

  /** Takes a stake, or the price of a game's chips. The player gets VIP points for it. */
  bet(account: Account, amount: number, game: GameId, detail = '') {
    const play: Play = { game, part: 'bet' }
    this.pay(account, amount, reasonOf(play, detail), 'Balance', play)
    addPoints(account, amount)
  }

  /** Gives back a stake or a part of it. */
  refund(account: Account, amount: number, game: GameId, detail = '') {
    this.giveFor({ game, part: 'refund' }, account, amount, detail)
  }

  win(account: Account, amount: number, game: GameId, detail = '') {
    this.giveFor({ game, part: 'win' }, account, amount, detail)
  }

  /** The newest comes first. */
  of(account: Account): Entry[] {
    return this.entries.filter(({ accountId }) => accountId === account.info.AccountID).reverse()
  }

  private giveFor(play: Play, account: Account, amount: number, detail: string) {
    check(amount)
    this.move(account, amount, reasonOf(play, detail), 'Balance', play)
  }

  private pay(account: Account, amount: number, reason: string, purse: Purse, play: Play | null = null) {
    check(amount)
    if (account.info[purse] < amount) refuse(notEnoughMoney, 'Số dư không đủ')
    this.move(account, -amount, reason, purse, play)
  }

  private move(account: Account, amount: number, reason: string, purse: Purse, play: Play | null = null) {
    if (amount === 0) return
    const balance = (account.info[purse] += amount)
    this.entries.push({ at: new Date(), accountId: account.info.AccountID, purse, amount, balance, reason, play })
  }
}

function check(amount: number) {
  if (!Number.isSafeInteger(amount) || amount < 0) refuse(-232, 'Dữ liệu giao dịch không hợp lệ')
}

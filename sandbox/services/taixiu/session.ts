import { createHash, randomBytes } from 'node:crypto'
import { sideOf } from '#games/taixiu/records'
import type { Dice } from '../../chance'
import { writtenNow } from '../../mails'
import { type Bet, balance, kept, keptOf, stakesOf } from './bets'
import { anyBet } from './crowd'
import { diceFor, type Order } from './forced'

/** The portal keeps this share of what a player wins. */
const fee = 0.02

/** One session: its dice and all bets. */
export class Session {
  readonly bets: Bet[] = []
  order: Order = {}
  dice: Dice = [1, 1, 1]
  /**
   * The dice and some random letters. The hash of this text is published before the dice fall, and the text itself
   * afterwards.
   */
  text = ''
  /** The jackpot that the winning bets share. */
  jackpot = 0

  constructor(
    readonly id: number,
    readonly openedAt = writtenNow(),
  ) {}

  throw(order: Order) {
    this.order = order
    this.dice = diceFor(order)
    this.text = `${this.id}:${this.dice.join('-')}:${randomBytes(12).toString('hex')}`
  }

  get hash() {
    return createHash('md5').update(this.text).digest('hex')
  }

  get sum() {
    return this.dice[0] + this.dice[1] + this.dice[2]
  }

  get side() {
    return sideOf(this.sum)
  }

  /** Pays back what one side has more than the other. */
  balance() {
    if (this.order.refund) this.tip()
    balance(this.bets, this.order.refund ?? false)
  }

  award(bet: Bet): number {
    return bet.side === this.side ? Math.floor(kept(bet) * (2 - fee)) + this.share(bet) : 0
  }

  /** The bet's share of the jackpot. */
  share(bet: Bet): number {
    return bet.side === this.side && this.jackpot
      ? Math.floor((kept(bet) / keptOf(this.bets)[this.side]) * this.jackpot)
      : 0
  }

  /** Everything that a player gets in this session. */
  awardOf(account: Bet['account']): number {
    return this.bets.reduce((sum, bet) => sum + (bet.account === account ? this.award(bet) : 0), 0)
  }

  /** Adds a bet of another player, so that half of the real players' stakes must be paid back. */
  private tip() {
    const people = this.bets.filter(({ account }) => account)
    const side = people[0]?.side
    if (side === undefined) return
    const other = side === 0 ? 1 : 0
    const stakes = stakesOf(this.bets)
    const excess = stakes[side] - stakes[other] - Math.floor(stakesOf(people)[side] / 2)
    const filler = anyBet(writtenNow(), excess > 0 ? other : side)
    if (excess !== 0) this.bets.push({ ...filler, amount: Math.abs(excess) })
  }
}

/** A session from before the sandbox was started. */
export function pastSession(id: number, secondsAgo: number, balances: boolean) {
  const at = (ago: number) => writtenNow(new Date(Date.now() - ago * 1000))
  const session = new Session(id, at(secondsAgo))
  for (let bet = 0; bet < 24; bet++) session.bets.push(anyBet(at(secondsAgo - 2 * bet)))
  session.throw({})
  if (balances) session.balance()
  return session
}

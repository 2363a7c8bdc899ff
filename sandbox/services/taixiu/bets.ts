import type { TaiXiuBetSide } from '#games/taixiu/records'
import type { Account } from '../../accounts'

export interface Bet {
  name: string
  /** Other players only have a name. */
  account: Account | null
  side: TaiXiuBetSide
  amount: number
  /** Given back when the sides were balanced. */
  refund: number
  time: string
}

type Sides = [tai: number, xiu: number]

/** Who the stakes of a sum belong to: everybody, or one player. */
type Owner = Account | undefined

const sum = (bets: readonly Bet[], value: (bet: Bet) => number, owner: Owner): Sides => {
  const sides: Sides = [0, 0]
  for (const bet of bets) if (!owner || bet.account === owner) sides[bet.side] += value(bet)
  return sides
}

/** As staked. */
export const stakesOf = (bets: readonly Bet[], owner?: Owner) => sum(bets, bet => bet.amount, owner)
/** What is left of it after refunds. */
export const keptOf = (bets: readonly Bet[], owner?: Owner) => sum(bets, kept, owner)
export const refundsOf = (bets: readonly Bet[], owner: Account) => sum(bets, bet => bet.refund, owner)
export const kept = (bet: Bet) => bet.amount - bet.refund

/** People at this sandbox that have staked. */
export const playersOf = (bets: readonly Bet[]): Account[] => [
  ...new Set(bets.flatMap(({ account }) => (account ? [account] : []))),
]

/** Gives back what one side holds more than the other: newest bets first, and those of people last or first. */
export function balance(bets: readonly Bet[], peopleFirst: boolean) {
  const [tai, xiu] = stakesOf(bets)
  let excess = Math.abs(tai - xiu)
  const newest = bets.filter(({ side }) => side === (tai > xiu ? 0 : 1)).reverse()
  const people = newest.filter(({ account }) => account)
  const others = newest.filter(({ account }) => !account)
  for (const bet of peopleFirst ? [...people, ...others] : [...others, ...people]) {
    bet.refund = Math.min(bet.amount, excess)
    excess -= bet.refund
  }
}

import type { TaiXiuBetSide } from '#games/taixiu/records'
import type { Account } from '../../accounts'

export interface Bet {
  name: string
  /** Null for the other players, who exist only as a name. */
  account: Account | null
  side: TaiXiuBetSide
  amount: number
  /** What was paid back because the other side had less. */
  refund: number
  time: string
}

type Sides = [tai: number, xiu: number]

/** Whose stakes are added: those of one player, or of all. */
type Owner = Account | undefined

const sum = (bets: readonly Bet[], value: (bet: Bet) => number, owner: Owner): Sides => {
  const sides: Sides = [0, 0]
  for (const bet of bets) if (!owner || bet.account === owner) sides[bet.side] += value(bet)
  return sides
}

/** The original stakes. */
export const stakesOf = (bets: readonly Bet[], owner?: Owner) => sum(bets, bet => bet.amount, owner)
/** What is left of the stakes after refunds. */
export const keptOf = (bets: readonly Bet[], owner?: Owner) => sum(bets, kept, owner)
export const refundsOf = (bets: readonly Bet[], owner: Account) => sum(bets, bet => bet.refund, owner)
export const kept = (bet: Bet) => bet.amount - bet.refund

/** All real players who have bets. */
export const playersOf = (bets: readonly Bet[]): Account[] => [
  ...new Set(bets.flatMap(({ account }) => (account ? [account] : []))),
]

/**
 * Pays back what one side has more than the other, beginning with the newest bets. `peopleFirst` decides whether real
 * players get their money back first or last.
 */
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

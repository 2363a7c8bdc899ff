import { BCOwnerState } from '#games/cardrooms/bacay/codes'
import type { Card } from '#games/cardrooms/kit/deck'
import { compareHands } from './hands'

export interface Player {
  id: number
  hand: readonly Card[]
  /** The bet against the banker. */
  bet: number
  hasFed: boolean
}

export interface SideBet {
  from: number
  to: number
  amount: number
}

export interface Outcome {
  /** How much each player has won. Below 0 he has lost. */
  changes: Map<number, number>
  potWinner: number | null
  owner: BCOwnerState
}

/**
 * Calculates what everybody has won or lost. `feed` is the price for taking part in the pot, which needs at least two
 * players.
 */
export function settle(owner: Player, others: readonly Player[], sideBets: readonly SideBet[], feed: number): Outcome {
  const all = [owner, ...others]
  const changes = new Map(all.map(({ id }) => [id, 0]))
  const pay = (from: number, to: number, amount: number) => {
    changes.set(from, changes.get(from)! - amount)
    changes.set(to, changes.get(to)! + amount)
  }
  const beats = (a: Player, b: Player) => compareHands(a.hand, b.hand) > 0
  const between = (a: Player, b: Player, amount: number) =>
    beats(a, b) ? pay(b.id, a.id, amount) : pay(a.id, b.id, amount)

  for (const other of others) between(other, owner, other.bet)
  for (const { from, to, amount } of sideBets) {
    const [a, b] = [from, to].map(id => all.find(player => player.id === id))
    if (a && b) between(a, b, amount)
  }
  const feeders = all.filter(({ hasFed }) => hasFed)
  const best =
    feeders.length > 1 ? feeders.find(one => feeders.every(other => other === one || beats(one, other))) : null
  if (best) for (const { id } of feeders) pay(id, best.id, feed)

  const beaten = others.filter(other => beats(owner, other)).length
  const { LOSE_ALL, NORMAL, WIN_ALL } = BCOwnerState
  return {
    changes,
    potWinner: best?.id ?? null,
    owner: beaten === others.length ? WIN_ALL : beaten === 0 ? LOSE_ALL : NORMAL,
  }
}

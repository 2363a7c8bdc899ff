export interface Staked {
  total: number
  folded: boolean
}

export interface Pot<S extends Staked = Staked> {
  amount: number
  /** The players who can win this pot. Nobody can win more from another player than he has paid himself. */
  among: S[]
}

/**
 * Divides the money into a main pot and side pots. What nobody else has matched becomes a pot that only its owner can
 * win.
 */
export function potsOf<S extends Staked>(players: readonly S[]): Pot<S>[] {
  const levels = [...new Set(players.map(({ total }) => total))].filter(total => total > 0).sort((a, b) => a - b)
  const pots: Pot<S>[] = []
  let below = 0
  for (const level of levels) {
    const amount = (level - below) * players.filter(({ total }) => total >= level).length
    const among = players.filter(({ total, folded }) => total >= level && !folded)
    const last = pots.at(-1)
    // The money of players who have given up belongs to those who are left.
    if (last && (among.length === 0 || among.length === last.among.length)) last.amount += amount
    else pots.push({ amount, among })
    below = level
  }
  return pots
}

/** Gives each pot to the best hands. If an amount cannot be divided, the rest goes to the first of them. */
export function winningsOf<S extends Staked>(players: readonly S[], compare: (a: S, b: S) => number): Map<S, number> {
  const won = new Map<S, number>()
  for (const { amount, among } of potsOf(players)) {
    const best = among.filter(one => among.every(other => compare(one, other) >= 0))
    const share = Math.floor(amount / best.length)
    for (const [at, winner] of best.entries())
      won.set(winner, (won.get(winner) ?? 0) + share + (at === 0 ? amount - share * best.length : 0))
  }
  return won
}

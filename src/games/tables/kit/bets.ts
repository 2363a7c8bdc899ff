/** A bet that lies on the table. */
export interface TableBet {
  readonly accountId: number
  readonly gate: number
  readonly value: number
}

/** What a bet adds up to on each gate. */
export function totalsOf(bets: readonly TableBet[]): ReadonlyMap<number, number> {
  const totals = new Map<number, number>()
  for (const { gate, value } of bets) totals.set(gate, (totals.get(gate) ?? 0) + value)
  return totals
}

export const sumOf = (bets: readonly { readonly value: number }[]) => bets.reduce((sum, { value }) => sum + value, 0)

/** A bet that is still to be sent. */
export interface Piece {
  readonly gate: number
  readonly value: number
}

/**
 * The same bets again, in the table's own chips, so that the whole sum goes out in few calls. Gates in rising order, the
 * largest chips first.
 */
export function piecesOf(bets: readonly TableBet[], chips: readonly number[], times: 1 | 2): readonly Piece[] {
  const largestFirst = [...chips].sort((a, b) => b - a)
  const gates = [...totalsOf(bets)].sort(([a], [b]) => a - b)
  return gates.flatMap(([gate, total]) => {
    let left = total * times
    return largestFirst.flatMap(value => {
      const count = Math.floor(left / value)
      left -= count * value
      return Array.from({ length: count }, () => ({ gate, value }))
    })
  })
}

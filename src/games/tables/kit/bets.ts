import { Tool } from '#core/tool'

/** A bet that lies on the table. */
export interface TableBet {
  readonly accountId: number
  readonly gate: number
  readonly value: number
}

/** The account id of bets whose owner the server has not told. */
export const nobody = 0

/** The sum of the bets on each gate. */
export function totalsOf(bets: readonly TableBet[]): ReadonlyMap<number, number> {
  const totals = new Map<number, number>()
  for (const { gate, value } of bets) totals.set(gate, (totals.get(gate) ?? 0) + value)
  return totals
}

/** The names under which a server sends the sum of all bets on each gate. */
export type SumNames = Readonly<Record<string, number>>

/** Reads these sums from the record of a round. A missing sum is 0. */
export const readSums = (names: SumNames, record: object): ReadonlyMap<number, number> =>
  new Map(
    Object.entries(names).map(([name, gate]) => [gate, Tool.amountOf((record as Record<string, unknown>)[name]) ?? 0]),
  )

/** Reads the list in which some servers send the sums of the player's own bets, by gate. */
export const ownSumsOf = <Sum extends { BetSide: number | string }>(
  sums: readonly Sum[] | null | undefined,
  amount: (sum: Sum) => unknown,
): ReadonlyMap<number, number> =>
  new Map((sums ?? []).map(sum => [Number(sum.BetSide), Tool.amountOf(amount(sum)) ?? 0]))

export const sumOf = (bets: readonly { readonly value: number }[]) => bets.reduce((sum, { value }) => sum + value, 0)

/** A bet that has not been sent yet. */
export interface Piece {
  readonly gate: number
  readonly value: number
}

/**
 * Splits the sums of earlier bets into the chips of the table, so that few calls are needed to bet them again. The
 * gates come in rising order, and on each gate the largest chips first.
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

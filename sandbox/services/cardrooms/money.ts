/**
 * What is really paid, because nobody can lose more than he has. Then each winner gets less, in proportion. Amounts
 * below 0 are losses, and the sum is 0.
 */
export function payable(wanted: ReadonlyMap<number, number>, chipsOf: (id: number) => number): Map<number, number> {
  const lost = new Map([...wanted].filter(([, amount]) => amount < 0))
  const owed = -[...lost.values()].reduce((sum, amount) => sum + amount, 0)
  for (const [id, amount] of lost) lost.set(id, -Math.min(-amount, chipsOf(id)))
  const pot = -[...lost.values()].reduce((sum, amount) => sum + amount, 0)
  const winners = [...wanted].filter(([, amount]) => amount > 0)
  let rest = pot
  const paid = new Map([...wanted].map(([id]) => [id, lost.get(id) ?? 0]))
  for (const [id, amount] of winners) {
    const share = id === winners.at(-1)![0] ? rest : Math.floor((pot * amount) / owed)
    paid.set(id, share)
    rest -= share
  }
  return paid
}

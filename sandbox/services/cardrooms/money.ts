/**
 * What is paid when nobody can lose more than he has: winners then get less, each in his share. Amounts below 0 are
 * losses; all of them add up to nothing.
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

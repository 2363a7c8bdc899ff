/** In stakes. */
const [minBetFactor, maxBetFactor] = [20, 500]

export const smallestBuyIn = (stake: number) => stake * minBetFactor

/** How many chips a player may bring to a table, or none when his balance is too small. */
export function buyInRange(stake: number, balance: number): { minimum: number; maximum: number } | null {
  const minimum = smallestBuyIn(stake)
  return balance < minimum ? null : { minimum, maximum: Math.min(stake * maxBetFactor, balance) }
}

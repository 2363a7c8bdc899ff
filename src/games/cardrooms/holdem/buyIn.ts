/** In stakes. */
const [minBetFactor, maxBetFactor] = [20, 500]

/** How many chips a player may bring to a table, or none when his balance is too small. */
export function buyInRange(stake: number, balance: number): { minimum: number; maximum: number } | null {
  const minimum = stake * minBetFactor
  return balance < minimum ? null : { minimum, maximum: Math.min(stake * maxBetFactor, balance) }
}

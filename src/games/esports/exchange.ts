export type Direction = keyof typeof ways

/** How much one unit of the portal's money is worth in the maker's wallet. */
const rate = 0.00083
/** Because of rounding errors, 82.9999999 must count as 83. */
const rounding = 1e-6

export interface Exchange {
  received: number
  sent: number
  /** The part that is too small for a whole unit on the other side. It stays with the player. */
  givenBack: number
}

const ways = {
  Deposit(amount: number): Exchange {
    const worth = amount * rate
    const received = Math.floor(worth + rounding)
    return { received, sent: amount, givenBack: Math.round(Math.max(worth - received, 0) / rate) }
  },
  Withdrawal: (amount: number): Exchange => ({
    received: Math.floor(amount / rate + rounding),
    sent: amount,
    givenBack: 0,
  }),
}

export const exchange = (direction: Direction, amount: number): Exchange => ways[direction](amount)

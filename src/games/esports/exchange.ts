export type Direction = keyof typeof ways

/** Units of the e-sports wallet for each of ours. */
const rate = 0.00083
/** 82.9999999 is 83. */
const rounding = 1e-6

export interface Exchange {
  received: number
  sent: number
  /** What makes no whole unit on the other side stays with the player. */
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

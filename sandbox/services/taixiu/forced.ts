export type Faces = readonly [number, number, number]

/** What the operator wants to see. Each is the whole order for one session. */
export interface Order {
  dice?: Faces
  /** Half of what people have staked comes back when the sides are balanced. */
  refund?: boolean
  /** The dice are alike and the fund is paid out. */
  jackpot?: boolean
  /** A player with bets in the session has won so often that the dragon comes. */
  dragon?: boolean
}

export const anyFace = () => 1 + Math.floor(Math.random() * 6)
export const anyDice = (): Faces => [anyFace(), anyFace(), anyFace()]

export const isDice = (value: unknown): value is Faces =>
  Array.isArray(value) && value.length === 3 && value.every(face => Number.isInteger(face) && face >= 1 && face <= 6)

const flags = ['refund', 'jackpot', 'dragon']

/** Either dice, or one of `Order`'s names, or several things in a record. */
export type Forced = Faces | 'refund' | 'jackpot' | 'dragon' | Order

export function isForced(value: unknown): value is Forced {
  if (isDice(value) || flags.includes(value as string)) return true
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return false
  return Object.entries(value).every(([name, what]) => (name === 'dice' ? isDice(what) : flags.includes(name)))
}

export function orderOf(forced: Forced): Order {
  if (typeof forced === 'string') return { [forced]: true }
  return 'length' in forced ? { dice: forced } : forced
}

/** The dice of an order, or any. */
export function diceFor({ dice, jackpot }: Order): Faces {
  const face = dice?.[0] ?? anyFace()
  return jackpot ? [face, face, face] : (dice ?? anyDice())
}

import { anyDice, anyFace, type Dice, isDice } from '../../chance'

/** What the operator wants for one session. */
export interface Order {
  dice?: Dice
  /** True pays back half of what real players have staked. */
  refund?: boolean
  /** True makes all dice equal, and the jackpot is won. */
  jackpot?: boolean
  /** True brings the dragon to a player with bets. */
  dragon?: boolean
}

const flags = ['refund', 'jackpot', 'dragon']

/** The dice, one of the names in `Order`, or a record with several of them. */
export type Forced = Dice | 'refund' | 'jackpot' | 'dragon' | Order

export function isForced(value: unknown): value is Forced {
  if (isDice(value) || flags.includes(value as string)) return true
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return false
  return Object.entries(value).every(([name, what]) => (name === 'dice' ? isDice(what) : flags.includes(name)))
}

export function orderOf(forced: Forced): Order {
  if (typeof forced === 'string') return { [forced]: true }
  return 'length' in forced ? { dice: forced } : forced
}

/** The dice for an order. What it does not decide is random. */
export function diceFor({ dice, jackpot }: Order): Dice {
  const face = dice?.[0] ?? anyFace()
  return jackpot ? [face, face, face] : (dice ?? anyDice())
}

/** A kind of bet on three dice. */
export type SicboBet =
  | { readonly kind: 'big' | 'small' | 'even' | 'odd' | 'anyTriple' }
  /** Two different faces. */
  | { readonly kind: 'mixed'; readonly faces: readonly [number, number] }
  | { readonly kind: 'total'; readonly sum: number }
  | { readonly kind: 'single' | 'pair' | 'triple'; readonly face: number }

export interface SicboGate {
  /** The number that the server uses for the gate. */
  readonly id: number
  readonly bet: SicboBet
}

const faces = [1, 2, 3, 4, 5, 6] as const
const general = ['big', 'even', 'odd', 'small', 'anyTriple'] as const
const mixed = faces.flatMap(a => faces.filter(b => b > a).map(b => [a, b] as const))
const ofFace = (kind: 'single' | 'pair' | 'triple', from: number) =>
  faces.map((face): SicboGate => ({ id: from + face, bet: { kind, face } }))

/**
 * All 52 gates in the order of the board. The board, the help and the sandbox read here what the server's numbers mean:
 * - 0 to 4: the five general bets,
 * - 12 to 56: two different faces, one for each digit,
 * - 64 to 77: the sums from 4 to 17,
 * - 81 to 86, 91 to 96 and 111 to 116: one, two or three dice with the face of the last digit.
 */
export const sicboGates: readonly SicboGate[] = [
  ...general.map((kind, id): SicboGate => ({ id, bet: { kind } })),
  ...mixed.map((pair): SicboGate => ({ id: 10 * pair[0] + pair[1], bet: { kind: 'mixed', faces: pair } })),
  ...Array.from({ length: 14 }, (_, i): SicboGate => ({ id: 64 + i, bet: { kind: 'total', sum: 4 + i } })),
  ...ofFace('single', 80),
  ...ofFace('pair', 90),
  ...ofFace('triple', 110),
]

export type Dice = readonly [number, number, number]

export const sumOfDice = ([a, b, c]: Dice) => a + b + c
export const isTriple = ([a, b, c]: Dice) => a === b && b === c
const count = (dice: Dice, face: number) => dice.filter(one => one === face).length

/** What the sums from 4 to 10 pay. 11 pays the same as 10, 12 the same as 9, and so on. */
const sumOdds = [50, 18, 14, 12, 8, 6, 6] as const

/**
 * How many times its stake a bet wins with these dice. 0 means that it has lost. With a triple, the four large bets
 * lose.
 */
export function oddsOf(bet: SicboBet, dice: Dice): number {
  const sum = sumOfDice(dice)
  const even = (hasWon: boolean) => (hasWon && !isTriple(dice) ? 1 : 0)
  switch (bet.kind) {
    case 'big':
      return even(sum > 10)
    case 'small':
      return even(sum <= 10)
    case 'even':
      return even(sum % 2 === 0)
    case 'odd':
      return even(sum % 2 === 1)
    case 'anyTriple':
      return isTriple(dice) ? 30 : 0
    case 'mixed':
      return bet.faces.every(face => dice.includes(face)) ? 5 : 0
    case 'total':
      return sum === bet.sum ? sumOdds[Math.min(sum, 21 - sum) - 4]! : 0
    case 'single':
      return count(dice, bet.face)
    case 'pair':
      return count(dice, bet.face) >= 2 ? 10 : 0
    case 'triple':
      return count(dice, bet.face) === 3 ? 180 : 0
  }
}

/** A random whole number. Both limits can come. */
export const anyNumber = (least: number, most: number) => least + Math.floor(Math.random() * (most - least + 1))

export const anyOf = <T>(list: readonly T[]) => list[anyNumber(0, list.length - 1)]!

/** The place of one of these weights in the list. One with a greater weight comes more often. */
export function anyByWeight(weights: readonly number[]) {
  let at = Math.random() * weights.reduce((sum, weight) => sum + weight, 0)
  return Math.max(
    weights.findIndex(weight => (at -= weight) < 0),
    0,
  )
}

const isNumber = (value: unknown, least: number, most: number) =>
  Number.isInteger(value) && Number(value) >= least && Number(value) <= most

export type Dice = readonly [number, number, number]
export const anyFace = () => anyNumber(1, 6)
export const anyDice = (): Dice => [anyFace(), anyFace(), anyFace()]
export const isDice = (value: unknown): value is Dice =>
  Array.isArray(value) && value.length === 3 && value.every(face => isNumber(face, 1, 6))

/** The cards of a whole pack have the numbers 1 to 52. */
export const anyCard = () => anyNumber(1, 52)
export const isCard = (value: unknown): value is number => isNumber(value, 1, 52)

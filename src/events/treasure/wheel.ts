/** The numbers on the wheel, clockwise from the top: steps on the road, and damage in a fight. */
export const vqmmJumps = [15, 1, 10, 3, 8, 5, 12, 2, 10, 3, 8, 5] as const
export const vqmmFights = [90, 5, 15, 45, 15, 5, 15, 5, 15, 45, 15, 5] as const

/** How many carrots a spin can cost. Its result is multiplied by the same number. */
export const multis = [1, 3, 5, 10, 20, 100] as const
export type Multi = (typeof multis)[number]

/** The server uses the place of the multiplier in this list, from 1 on. */
export const spinFastID = (multi: Multi) => multis.indexOf(multi) + 1

const fieldDegrees = 360 / vqmmJumps.length
/** Degrees. The wheel stops at most this far from the middle of a field. */
const spread = 10

/**
 * The index of the field with this value. It is -1 when the wheel does not have the value: then the wheel stops at its
 * last field.
 */
export const fieldOf = (fields: readonly number[], value: number) => fields.indexOf(value)

/**
 * The angle at which this field is below the pointer, in whole degrees. `chance` is a random number from 0 to 1 that
 * decides the place within the field.
 */
export const restingAngle = (field: number, chance: number) =>
  Math.floor(chance * 2 * spread) - spread - fieldDegrees * field

/** The multipliers that are offered. They depend on how many carrots the player has. */
export function getArrayBoost(carrots: number | null): readonly [Multi, Multi, Multi] {
  if (carrots === null || carrots > 500) return [10, 20, 100]
  if (carrots > 200) return [5, 10, 20]
  return carrots > 50 ? [3, 5, 10] : [1, 3, 5]
}

/**
 * How many mushrooms the bunny passes with one hop. With a higher multiplier it hops farther, but not out of the
 * screen.
 */
export function getMultiProcess(multi: number) {
  if (multi >= 100) return 10
  if (multi >= 20) return 8
  return multi >= 10 ? 6 : multi
}

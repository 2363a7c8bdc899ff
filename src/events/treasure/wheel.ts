/** Steps and damages of the wheel's fields, clockwise from the top. */
export const vqmmJumps = [15, 1, 10, 3, 8, 5, 12, 2, 10, 3, 8, 5] as const
export const vqmmFights = [90, 5, 15, 45, 15, 5, 15, 5, 15, 45, 15, 5] as const

/** What a spin may cost in carrots; its effect is as many times as large. */
export const multis = [1, 3, 5, 10, 20, 100] as const
export type Multi = (typeof multis)[number]

/** Servers know a multiplier by its place. */
export const spinFastID = (multi: Multi) => multis.indexOf(multi) + 1

const fieldDegrees = 360 / vqmmJumps.length
/** The wheel rests anywhere in this part of a field. */
const spread = 10

/** The field that shows a value. None shows what the wheel does not have; the wheel then rests on its last field. */
export const fieldOf = (fields: readonly number[], value: number) => fields.indexOf(value)

/** Whole degrees at which a field lies below the pointer, by a chance of 0 to 1. */
export const restingAngle = (field: number, chance: number) =>
  Math.floor(chance * 2 * spread) - spread - fieldDegrees * field

/** The multipliers offered to somebody with so many carrots. */
export function getArrayBoost(carrots: number | null): readonly [Multi, Multi, Multi] {
  if (carrots === null || carrots > 500) return [10, 20, 100]
  if (carrots > 200) return [5, 10, 20]
  return carrots > 50 ? [3, 5, 10] : [1, 3, 5]
}

/** Mushrooms that a hop passes. A spin that counts more goes further, but not beyond what can be seen. */
export function getMultiProcess(multi: number) {
  if (multi >= 100) return 10
  if (multi >= 20) return 8
  return multi >= 10 ? 6 : multi
}

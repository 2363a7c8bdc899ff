/** Data from the server. Nothing is sure about them until they are read with these functions. */
export type Data = Readonly<Record<string, unknown>>

/**
 * These functions read values from the server. If a value is missing or has the wrong type, they return an empty value
 * and throw no error.
 */
export const dataOf = (value: unknown): Data =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Data) : {}

export const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : [])

/** Some numbers arrive as text. */
export function numberOf(value: unknown, otherwise = 0): number {
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value
  return typeof number === 'number' && Number.isFinite(number) ? number : otherwise
}

export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '')

/** For settings that must be above 0. */
export const positiveOf = (value: unknown, otherwise: number) => {
  const number = numberOf(value, otherwise)
  return number > 0 ? number : otherwise
}

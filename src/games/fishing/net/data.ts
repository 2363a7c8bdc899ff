/** What came over the line: nothing is known of it until it is read. */
export type Data = Readonly<Record<string, unknown>>

/** Readers for values of unknown servers: what is missing or of another kind reads as nothing, and never stops the game. */
export const dataOf = (value: unknown): Data =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Data) : {}

export const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : [])

/** Numbers also arrive as text. */
export function numberOf(value: unknown, otherwise = 0): number {
  const number = typeof value === 'string' && value.trim() !== '' ? Number(value) : value
  return typeof number === 'number' && Number.isFinite(number) ? number : otherwise
}

export const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '')

/** A setting that makes no sense at 0 or below. */
export const positiveOf = (value: unknown, otherwise: number) => {
  const number = numberOf(value, otherwise)
  return number > 0 ? number : otherwise
}

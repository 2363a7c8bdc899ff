/*
 * Turns untyped request values into typed ones: `read` runs a table of small readers over an input
 * object, and the result type is inferred from that table. Readers nest, so
 * `optional(listOf(whole))` is itself a reader, and a bad value ends the whole read with a
 * refusal.
 */
import { refuse } from './refusal'

/** Reads one value of a request. Throws an error that tells what is wrong with it. */
export type Field<T> = (value: unknown, name: string) => T

export type Fields = Record<string, Field<unknown>>
export type Input<F extends Fields> = { [Name in keyof F]: ReturnType<F[Name]> }

const badInput = -10
const wrong = (name: string, wanted: string) => refuse(badInput, `${name}: ${wanted} expected`)

export const text: Field<string> = (value, name) => {
  if (typeof value === 'number') return String(value)
  return typeof value === 'string' ? value : wrong(name, 'text')
}

/** In a query, numbers arrive as text. */
export const whole: Field<number> = (value, name) => {
  // `Number('')` is 0, so empty text is left as it is and then refused below.
  const number = typeof value === 'string' && value !== '' ? Number(value) : value
  return Number.isSafeInteger(number) ? (number as number) : wrong(name, 'a whole number')
}

export const real: Field<number> = (value, name) => {
  const number = typeof value === 'string' && value !== '' ? Number(value) : value
  return Number.isFinite(number) ? (number as number) : wrong(name, 'a number')
}

/**
 * Never refuses: a missing value, "yes" or "TRUE" all give false.
 */
export const flag: Field<boolean> = value => value === true || value === 1 || value === '1' || value === 'true'

export const anything: Field<unknown> = value => value

export const optional =
  <T>(field: Field<T>): Field<T | undefined> =>
  (value, name) =>
    value === undefined || value === null ? undefined : field(value, name)

/**
 * An entry is named by its position, so a bad third entry of `ids` is reported as `ids[2]`.
 */
export const listOf =
  <T>(field: Field<T>): Field<T[]> =>
  (value, name) =>
    Array.isArray(value) ? value.map((entry, at) => field(entry, `${name}[${at}]`)) : wrong(name, 'a list')

/**
 * Values without a reader in `fields` are dropped.
 */
export function read<F extends Fields>(fields: F, values: Record<string, unknown>): Input<F> {
  return Object.fromEntries(
    Object.entries(fields).map(([name, field]) => [name, field(values[name], name)]),
  ) as Input<F>
}

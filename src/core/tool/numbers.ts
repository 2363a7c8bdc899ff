/** Puts a "." between the thousands. Null becomes an empty text. In a text only the number at its beginning counts. */
export function formatNumber(value: number | string | false | null | undefined): string {
  if (value === null || value === undefined || value === false || value === '' || Number.isNaN(value)) return ''
  const whole = typeof value === 'number' ? Math.trunc(value) : Number.parseInt(value, 10)
  return String(whole).replace(/\d(?=(\d{3})+$)/g, '$&.')
}

/** The number that a server has sent, perhaps as text. Null when it has sent none. */
export function amountOf(value: unknown): number | null {
  const isSent = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')
  const amount = Number(value)
  return isSent && Number.isFinite(amount) ? amount : null
}

const units = [
  { size: 1_000_000_000, letter: 'B' },
  { size: 1_000_000, letter: 'M' },
  { size: 1000, letter: 'K' },
]

/** A short amount with at most two decimals. It is never rounded up, so nobody reads more than there is. */
export function formatMoneyToKMB(value: number, allowK = true): string {
  const amount = Math.abs(value)
  const unit = units.find(({ size, letter }) => amount >= size && (allowK || letter !== 'K'))
  if (!unit) return formatNumber(value)
  const hundredths = Math.floor(amount / (unit.size / 100))
  return `${value < 0 ? '-' : ''}${hundredths / 100}${unit.letter}`
}

/** Puts a "." between the thousands, but only from five digits on. */
const formatLong = (value: number) => (Math.abs(value) < 10_000 ? String(value) : formatNumber(value))

const inUnits = (value: number, size: number, letter: string) => formatLong(Math.floor(value / size)) + letter

export function formatNumberK(value: number): string {
  const amount = Math.abs(value)
  if (amount > 999_999) return inUnits(value, 1_000_000, 'M')
  return amount > 999 ? inUnits(value, 1000, 'K') : formatLong(value)
}

export const formatNumberM = (value: number): string =>
  Math.abs(value) > 999_999 ? inUnits(value, 1_000_000, 'M') : formatLong(value)

/** For card rooms, where amounts are larger. */
export function formatNumberKTX(value: number): string {
  const amount = Math.abs(value)
  if (amount > 999_999_999) return inUnits(value, 1_000_000, 'M')
  return amount > 999_999 ? inUnits(value, 1000, 'K') : formatLong(value)
}

/** The number in a text with dots, such as one that a player has typed. */
export const removeDot = (text: string): number => Number.parseInt(text.replace(/[.+]/g, ''), 10)

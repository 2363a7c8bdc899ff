/** A draw is identified by its day. In this file a day is a `Date` at midnight, local time. */

/** Reads a day such as "5/1/2024", with the day first. Returns null for other texts. */
export function drawDay(text: string | null | undefined): Date | null {
  const [, day, month, year] = /^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(text ?? '') ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : null
}

/** Reads the day from a time of the server, such as "2024-01-05T18:15:00". */
export function dayOfTime(text: string | null | undefined): Date | null {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text ?? '') ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : null
}

export const daysAfter = (day: Date, days: number) => new Date(day.getFullYear(), day.getMonth(), day.getDate() + days)

/** Writes a day for a request: month first, without leading zeros. */
export const requestDay = (day: Date) => [day.getMonth() + 1, day.getDate(), day.getFullYear()].join('-')

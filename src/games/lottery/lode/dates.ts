/** Draws are known by their day. All days here are local midnights, so that a day stays the same whatever the time. */

/** "5/1/2024", day first; none for anything else. */
export function drawDay(text: string | null | undefined): Date | null {
  const [, day, month, year] = /^(\d{1,2})\/(\d{1,2})\/(\d{4})$/.exec(text ?? '') ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : null
}

/** The day of a server's time, "2024-01-05T18:15:00". */
export function dayOfTime(text: string | null | undefined): Date | null {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text ?? '') ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : null
}

export const daysAfter = (day: Date, days: number) => new Date(day.getFullYear(), day.getMonth(), day.getDate() + days)

/** As requests carry it: month first, without zeros. */
export const requestDay = (day: Date) => [day.getMonth() + 1, day.getDate(), day.getFullYear()].join('-')

const two = (value: number) => String(value).padStart(2, '0')

function clock(seconds: number) {
  const left = Math.max(Math.floor(seconds), 0)
  return { hours: Math.floor(left / 3600), minutes: Math.floor((left % 3600) / 60), seconds: left % 60 }
}

/** hh:mm:ss. Hours are not limited to 24. */
export function convertSecondToTime(count: number): string {
  const { hours, minutes, seconds } = clock(count)
  return `${two(hours)}:${two(minutes)}:${two(seconds)}`
}

/** The same, with days before it, such as "2N 07:33:20". */
export function convertSecondToTimeWithDay(count: number): string {
  const days = Math.floor(clock(count).hours / 24)
  return (days > 0 ? `${days}N ` : '') + convertSecondToTime(count - days * 86_400)
}

/** mm:ss, without the hours. */
export const convertSecondToTime2 = (count: number): string => convertSecondToTime(count).slice(-5)

const serverTime = /^(\d{4})-(\d\d)-(\d\d)(?:[T ](\d\d):(\d\d)(?::(\d\d))?)?/

/**
 * Reads date and time from a server's text and does not change the time zone: all players see the servers' time. Both
 * are empty when the text has no date.
 */
function readServerTime(text: string | null | undefined) {
  const [found, year, month, day, hours = '00', minutes = '00', seconds = '00'] = serverTime.exec(text ?? '') ?? []
  if (!found) return { date: '', time: '', seconds: '' }
  return { date: `${day}-${month}-${year}`, time: `${hours}:${minutes}`, seconds: `:${seconds}` }
}

/** dd-mm-yyyy hh:mm */
export function convertUTCTime(text: string | null | undefined): string {
  const { date, time } = readServerTime(text)
  return `${date} ${time}`.trim()
}
export const convertUTCTime3 = convertUTCTime

/** hh:mm:ss */
export function convertUTCTime2(text: string | null | undefined): string {
  const { time, seconds } = readServerTime(text)
  return time + seconds
}

/** The time, with the date in the line below. */
export const convertUTCTimeNew = (text: string | null | undefined): string =>
  `${convertUTCTime2(text)}\n${convertUTCDate(text)}`.trim()

/** dd-mm-yyyy */
export const convertUTCDate = (text: string | null | undefined): string => readServerTime(text).date

const dateParts = (date: Date) => ({
  day: two(date.getDate()),
  month: two(date.getMonth() + 1),
  year: String(date.getFullYear()),
  time: `${two(date.getHours())}:${two(date.getMinutes())}`,
})

/** dd/mm/yyyy */
export function formatDate(date: Date): string {
  const { day, month, year } = dateParts(date)
  return `${day}/${month}/${year}`
}

function daysAgo(days: number) {
  const date = new Date()
  date.setDate(date.getDate() - days)
  return dateParts(date)
}

/** yyyy-mm-dd, for today or for this many days ago. */
export function getLocalDateNow(daysBack = 0): string {
  const { day, month, year } = daysAgo(daysBack)
  return `${year}-${month}-${day}`
}

export const getLocalMonth = (): number => new Date().getMonth() + 1

/** The time in UTC without leading zeros, down to milliseconds. */
export function getTimestamp(): string {
  const now = new Date()
  const date = [now.getUTCFullYear(), now.getUTCMonth() + 1, now.getUTCDate()].join('-')
  const time = [now.getUTCHours(), now.getUTCMinutes(), now.getUTCSeconds()].join(':')
  return `${date} ${time}.${now.getUTCMilliseconds()}`
}

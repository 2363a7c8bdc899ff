import { device } from '#engine/device'
import { getItem, setItem } from './storage'
import { formatDate, getLocalDateNow } from './times'

// No screen calls these functions yet. They are for windows that other teams deliver.

export const LocalStorage = { getData: getItem, setData: setItem }

/** A random whole number. `low` is possible, `high` is not. */
export const getRandomFromTo = (low: number, high: number): number => low + Math.floor(Math.random() * (high - low))

/** A white label and a coloured value, in rich text. */
export const formatRichText = (label: string, value: string | number, colour: string): string =>
  `<color=#ffffff>${label} </c><color=${colour}>${value}</color>`

const inColour = (colour: string) => (label: string, value: string | number) => formatRichText(label, value, colour)

export const formatRichTextGray = inColour('#AEC4D5')
export const formatRichTextYellow = inColour('#FFCA23')
export const formatRichTextBlue = inColour('#03BEEC')
export const formatRichTextRed = inColour('#EE3148')

const timeOfDay = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 19)

/** The time of day, this many seconds after the start of 1970. */
export const toTimeString = (seconds: number): string => timeOfDay(seconds)
export const toTimeString4 = (seconds: number): string => timeOfDay(seconds).slice(0, 5)

/** For texts such as "1,2,3". Servers send the symbols and pay lines in this form. */
export const convertStringArrayToIntArray = (text: string): number[] =>
  text.split(',').map(piece => Number.parseInt(piece, 10))

/** Divides a list into rows of this length. The last row may be shorter. */
export function listToMatrix<Item>(list: readonly Item[], width: number): Item[][] {
  const rows: Item[][] = []
  for (let start = 0; start < list.length; start += width) rows.push(list.slice(start, start + width))
  return rows
}

export const arrUnique = <Item>(list: readonly Item[]): Item[] => [...new Set(list)]

/** Changes the order of the list itself. */
export function shuffle<Item>(list: Item[]): Item[] {
  for (let last = list.length - 1; last > 0; last--) {
    const other = getRandomFromTo(0, last + 1)
    const item = list[last] as Item
    list[last] = list[other] as Item
    list[other] = item
  }
  return list
}

export function pushZero(value: number | string): string {
  const whole = Number.parseInt(String(value), 10)
  return whole < 10 ? `0${whole}` : String(whole)
}

/** Null in a native app. */
export const getHref = (): string | null => device.page.address
export const getHostName = (): string | null => device.page.hostName

/**
 * Opens an address in the window with this name, or returns the window if it is open already. Only for our own pages,
 * because such a page can control this one.
 */
export function openOnce(address: string, name: string): Window | null {
  const opened = window.open('', name)
  if (opened?.location.href === 'about:blank') opened.location.href = address
  return opened
}

export function deleteAllCookies() {
  for (const cookie of document.cookie.split('; ')) {
    const [name] = cookie.split('=')
    // biome-ignore lint/suspicious/noDocumentCookie: the cookie store is missing in several browsers
    document.cookie = `${name}=;expires=Thu, 01 Jan 1970 00:00:00 GMT`
  }
}

/** Removes this character from the end of the text, also when it stands there several times. */
export function rtrim(text: string, character: string): string {
  let end = text.length
  while (end > 0 && text[end - 1] === character) end--
  return text.slice(0, end)
}

/** Adds the fields of the second record that the first one does not have. */
export const mergeJSON = <First extends object, Second extends object>(
  first: First,
  second: Second,
): Second & First => ({
  ...second,
  ...first,
})

const clockOf = (date: Date) => date.toTimeString().slice(0, 5)

/** dd-mm-yyyy hh:mm, in the device's time zone. */
export function convertTime(value: number | string | Date): string {
  const date = new Date(value)
  return `${formatDate(date).replaceAll('/', '-')} ${clockOf(date)}`
}

/** Changes a time from Vietnam's time zone to UTC. */
export const convertGMT0Time = (value: number | string | Date): Date =>
  new Date(new Date(value).getTime() - 7 * 3_600_000)

/** mm/dd/yyyy, for today or for this many days ago. */
export function getLocalDateNow2(daysBack = 0): string {
  const [year, month, day] = getLocalDateNow(daysBack).split('-')
  return `${month}/${day}/${year}`
}

/** hh:mm dd/mm/yyyy, for now or for this many hours ago. */
export function getLocalDateNow3(hoursBack = 0): string {
  const date = new Date(Date.now() - hoursBack * 3_600_000)
  return `${clockOf(date)} ${formatDate(date)}`
}

/** The date in UTC. Its day has no leading zero. */
export function getDateNow(): string {
  const now = new Date()
  return now.toISOString().slice(0, 8) + now.getUTCDate()
}

/*
 * Puts the time before the date; without a time, the result is empty.
 */
import { Tool } from '#core/tool'

/** "2019-03-21T19:25:07" becomes "19:25 - 21/03/2019". */
export function newsTime(text: string): string {
  const [date = '', time = ''] = Tool.convertUTCTime(text).split(' ')
  return time && `${time} - ${date.replaceAll('-', '/')}`
}

import { Tool } from '#core/tool'
import { dropdown } from '#engine/widgets/dropdown'

const days = 7

/** A menu with today and the six days before. */
export function dateMenu(change: () => void) {
  const options = Array.from({ length: days }, (_, back) => Tool.getLocalDateNow(back))
  return dropdown({ caption: 'Ngày', width: 214, options: options.map(value => ({ value, text: value })), change })
}

import { lockOrder } from '#core/kit/OtpCooldown'
import { pageSize } from '#core/kit/tabbedWindow'
import { column, row, stack } from '#engine/layout'
import type { Child } from '#engine/node'
import { type ButtonProps, button } from '#engine/widgets/button'

export const formWidth = 336
const gap = 24
export const besideWidth = pageSize.width - formWidth - gap

/**
 * The form stands at the left. The right side first shows what belongs to the form, and later the data of the transfer.
 */
export const depositPage = (form: readonly Child[], beside: readonly Child[]) =>
  row({ ...pageSize, gap, align: 'start' }, [
    column({ width: formWidth, height: pageSize.height, gap: 16, align: 'stretch' }, form),
    stack({ width: besideWidth, height: pageSize.height }, beside),
  ])

/** The form's button. It is gold until the transfer's data are shown, because then those are more important. */
export function depositButtons(first: string, next: string) {
  const look = (text: string, kind: ButtonProps['kind'], active: boolean) =>
    button({ text, kind, active, height: 84, width: formWidth })
  const send = look(first, 'gold', true)
  const again = look(next, 'night', false)
  return {
    send,
    again,
    /** True for the moment after the data have appeared. A second press of a double press comes then. */
    get isLocked() {
      return again.node.active && !again.interactable
    },
    show: (isOrdered: boolean) => {
      if (isOrdered) lockOrder(again)
      send.node.active = !isOrdered
      again.node.active = isOrdered
    },
  }
}

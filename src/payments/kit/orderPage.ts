import { faintIcon, type LargeIconName } from '#core/kit/largeIcon'
import { pageSize } from '#core/kit/tabbedWindow'
import type { FrameName } from '#engine/frames'
import { column, row, stack } from '#engine/layout'
import type { Child } from '#engine/node'
import { button } from '#engine/widgets/button'
import { orderSlip } from './slip'

export const orderFormWidth = 552
const gap = 24
const buttonHeight = 84
const slipWidth = pageSize.width - orderFormWidth - gap

export interface OrderPage {
  form: readonly Child[]
  /** The title of the summary. The amount stands below it, and then the lines. */
  title: string
  lines: readonly string[]
  send: string
  /** The picture beside the first line. */
  receiver?: FrameName
  /** For a short form: shown very faintly below it. */
  subject?: LargeIconName
}

/** A form at the left, and a summary of the order at the right, with the button that sends it. */
export function orderPage({ form, title, lines, send: caption, receiver, subject }: OrderPage) {
  const send = button({ text: caption, height: buttonHeight, width: slipWidth })
  const slip = orderSlip(slipWidth, pageSize.height - buttonHeight - 20, title, lines, receiver)
  const node = row({ ...pageSize, gap, align: 'start' }, [
    stack({ width: orderFormWidth, height: pageSize.height }, [
      subject && faintIcon(subject, { width: 280, height: 280 }),
      column({ width: orderFormWidth, gap: 16, align: 'stretch', pin: { top: 0 } }, form),
    ]),
    column({ width: slipWidth, height: pageSize.height, gap: 20 }, [slip.node, send]),
  ])
  return { node, slip, send }
}

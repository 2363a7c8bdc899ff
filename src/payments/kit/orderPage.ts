import { formCard } from '#core/kit/formGrid'
import { pageSize } from '#core/kit/tabbedWindow'
import type { FrameName } from '#engine/frames'
import { column, row } from '#engine/layout'
import type { Child } from '#engine/node'
import { button } from '#engine/widgets/button'
import { orderSlip } from './slip'

export const orderFormWidth = 552
/** The width of a form that stands on a card. */
export const cardFormWidth = orderFormWidth - 56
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
  /** True for a short form: it stands on a card. */
  short?: boolean
}

/** A form at the left, and a summary of the order at the right, with the button that sends it. */
export function orderPage({ form, title, lines, send: caption, receiver, short }: OrderPage) {
  const size = { width: orderFormWidth, height: pageSize.height }
  const fields = (width: number) => column({ width, gap: 16, align: 'stretch' }, form)
  const send = button({ text: caption, height: buttonHeight, width: slipWidth })
  const slip = orderSlip(slipWidth, pageSize.height - buttonHeight - 20, title, lines, receiver)
  const node = row({ ...pageSize, gap, align: 'start' }, [
    short ? formCard(size, [fields(cardFormWidth)]) : fields(orderFormWidth),
    column({ width: slipWidth, height: pageSize.height, gap: 20 }, [slip.node, send]),
  ])
  return { node, slip, send }
}

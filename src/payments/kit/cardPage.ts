import { OtpField, type OtpFieldProps } from '#core/kit/OtpField'
import { pageSize } from '#core/kit/tabbedWindow'
import { column, row, space } from '#engine/layout'
import type { Child } from '#engine/node'
import { button } from '#engine/widgets/button'
import { CardChoice, type CardOffer } from './CardChoice'
import { captioned } from './parts'
import { orderSlip } from './slip'

const [formWidth, gap] = [374, 24]
const choiceWidth = pageSize.width - formWidth - gap

/**
 * The page for phone cards. The player chooses a card at the left. At the right are the amount, the one-time code and
 * the button.
 */
export function cardPage<Offer extends CardOffer>(code: OtpFieldProps, note?: Child) {
  const cards = new CardChoice<Offer>(choiceWidth, pageSize.height)
  const slip = orderSlip(formWidth, 246, 'Bạn đổi', ['Thẻ nhận'])
  const otp = new OtpField({ width: formWidth, narrow: true, placeholder: 'Nhập mã', ...code })
  const send = button({ text: 'ĐỔI THẺ', height: 84, width: formWidth })
  const node = row({ ...pageSize, gap, align: 'start' }, [
    cards,
    column({ width: formWidth, height: pageSize.height, gap: 12, align: 'stretch' }, [
      slip.node,
      captioned('Mã OTP', otp),
      note,
      space(),
      send,
    ]),
  ])
  return { node, cards, slip, otp, send }
}

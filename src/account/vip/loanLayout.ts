/*
 * Builds the loan page without its behaviour: four alternative screens, for missing data, a locked
 * loan, an offer and a debt, go into one subject page. The amounts start empty, and the caller
 * gets the labels, the buttons and the screens to fill them in and decide what is seen.
 */
import { currency } from '#core/config/services'
import { mainButton } from '#core/kit/formGrid'
import { largeIcon } from '#core/kit/largeIcon'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { row } from '#engine/layout'
import { type Child, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { formGroup, formWidth, type Subject, subjectPage } from '../kit/subjectPage'

/** A large amount of money. */
const sum = (amount: Child) => row({ gap: 12, height: 100 }, [amount, text(currency() ?? '', 'unit', { size: 36 })])

export function loanLayout() {
  const vip = button({ kind: 'night', text: 'Quyền lợi VIP', height: 62, width: 214, textSize: 24 })
  const loanAmount = text('', 'display')
  // Only the offer has this field, since borrow sends a one-time code and payBack sends none.
  const otp = new OtpField({
    width: formWidth,
    channels: [otpChannels.app, otpChannels.sms],
    cooldownKey: '@TimeGetOTPPopupOTP',
  })
  // The browser tests find this button and the one for repayment by their texts, so a new text has
  // to change there too.
  const loan = mainButton({ text: 'VAY NGAY', width: formWidth })
  const payAmount = text('', 'display')
  const pay = mainButton({ text: 'HOÀN TRẢ', width: formWidth })
  // None of these is hidden here. The caller picks one by its key.
  const screens = {
    missing: formGroup([text('Không tải được dữ liệu', 'heading')]),
    lock: formGroup([
      new Node({ width: 150, height: 150, children: [largeIcon('icon-locked', { width: 130, height: 130 })] }),
      text('Bạn chưa đủ điều kiện vay', 'heading'),
      text('Tích lũy thêm VP trong quý để được vay tiền game.', 'caption', { size: 22 }),
    ]),
    loan: formGroup([text('Số tiền bạn có thể vay', 'body', { size: 24 }), sum(loanAmount), otp, loan]),
    pay: formGroup([text('Khoản vay cần hoàn trả', 'body', { size: 24 }), sum(payAmount), pay]),
  }
  const subject: Subject = {
    icon: 'icon-money-with-wings',
    title: 'Vay tiền game',
    note: 'Vay tối đa 50% thưởng quý hiện tại, nhận ngay vào số dư.',
    more: vip,
  }
  const node = subjectPage(subject, Object.values(screens))
  return { node, screens, vip, loanAmount, otp, loan, payAmount, pay }
}

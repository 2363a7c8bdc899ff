import { Config } from '#core/config'
import { moneyBox } from '#core/kit/moneyBox'
import { OtpField, type OtpFieldProps } from '#core/kit/OtpField'
import type { Child } from '#engine/node'
import { dropdown } from '#engine/widgets/dropdown'
import { editBox } from '#engine/widgets/editBox'
import { bankPlate } from './banks'
import { orderFormWidth, orderPage } from './orderPage'
import { captioned } from './parts'

/** The field for a one-time code in forms for orders. */
export const codeField = (props: OtpFieldProps) =>
  new OtpField({ width: orderFormWidth, placeholder: 'Nhập mã', ...props })

/** The field for an amount from the player's balance. */
export const amountField = () => moneyBox({ placeholder: `Nhập số ${Config.currency()}`, icon: 'coin' })

interface BankForm {
  code: OtpFieldProps
  /** Shown beside the name of the bank field. */
  rate?: Child
  /** Shown beside the name of the amount field. */
  limits?: Child
  /** True when the banks have logos. The summary then shows the logo of the chosen one. */
  hasPlates?: boolean
  /** More lines for the summary. */
  more?: readonly string[]
}

/** The form for a transfer to a bank account, with a summary of the order. */
export function bankForm({ code, rate, limits, hasPlates, more = [] }: BankForm) {
  const bank = dropdown({ caption: 'Ngân hàng nhận', placeholder: 'Chọn ngân hàng', options: [], field: true })
  const number = editBox({ placeholder: 'Nhập số tài khoản' })
  const name = editBox({ placeholder: 'Nhập tên tài khoản' })
  const amount = amountField()
  const otp = codeField(code)
  const page = orderPage({
    form: [
      captioned(rate ? 'Ngân hàng' : 'Ngân hàng nhận', bank, rate),
      captioned('Số tài khoản', number),
      captioned('Tên tài khoản', name),
      captioned(`Số ${Config.currency()} cần rút`, amount, limits),
      captioned('Mã OTP', otp),
    ],
    title: 'Bạn rút',
    lines: ['Chuyển đến', 'Số tài khoản', 'Tên tài khoản', ...more],
    send: 'RÚT TIỀN',
    receiver: hasPlates ? 'icon-bank' : undefined,
  })
  return {
    ...page,
    bank,
    number,
    name,
    amount,
    otp,
    /** Shows each change in the summary at once. */
    onInput(show: () => void) {
      bank.onChange = show
      number.onChange = show
      name.onChange = show
      amount.onAmount = show
      show()
    },
  }
}

export const bankOption = (code: string, text: string) => ({ value: code, text, icon: bankPlate(code) })

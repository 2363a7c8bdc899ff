/*
 * A page for withdrawing money to a Momo wallet, identified by a phone number. The layout function
 * creates the fields and the order page, and the class connects them. Nothing has to be loaded
 * first, so the slip depends on the fields alone. Each change draws it again, and onSubmit checks
 * the fields and sends the order.
 */
import { Config } from '#core/config'
import { submitOrder } from '#core/kit/form'
import { otpChannels } from '#core/kit/OtpField'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { editBox } from '#engine/widgets/editBox'
import { amountField, codeField } from '../kit/bankForm'
import { getCode } from '../kit/codes'
import { orderPage } from '../kit/orderPage'
import { captioned } from '../kit/parts'
import { inGroups } from '../kit/slip'
import { CastoutMomoChargeOut } from './commands'

function casoutMomoLayout() {
  // Only digits are wanted, but the value is used as text, so a leading 0 of the phone number is
  // kept.
  const phone = editBox({ placeholder: 'Nhập số điện thoại', icon: 'icon-mobile-phone', numeric: true })
  const amount = amountField()
  const otp = codeField({ channels: [otpChannels.bot, otpChannels.sms] })
  // The two captions in lines belong to the second and third value that show passes to the slip:
  // the wallet and the phone number.
  const page = orderPage({
    form: [
      captioned('Số điện thoại Momo', phone),
      captioned(`Số ${Config.currency()} cần rút`, amount),
      captioned('Mã OTP', otp),
    ],
    title: 'Bạn rút',
    lines: ['Chuyển đến', 'Số điện thoại'],
    send: 'RÚT TIỀN',
    receiver: 'icon-wallet',
    subject: 'icon-wallet',
  })
  // The fields are added to what orderPage returns, so the class finds the slip, the send button
  // and its own fields in one object.
  return { ...page, phone, amount, otp }
}

/** Pays money out to an e-wallet. */
export class CasoutMomoView extends Component {
  constructor(private readonly ui = casoutMomoLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    // One function serves both fields. It reads the two values itself, so it does not matter which
    // of them changed.
    const show = () => ui.slip.show(ui.amount.amount, 'Ví điện tử Momo', inGroups(ui.phone.text))
    ui.phone.onChange = show
    ui.amount.onAmount = show
    ui.otp.onGetCode = () => getCode(ui.otp)
    ui.otp.onReturn = () => void this.onSubmit()
    ui.send.onPress = () => void this.onSubmit()
    // Draws the slip once before any input, so it names the wallet from the beginning.
    show()
  }

  private async onSubmit() {
    const { ui } = this
    // An empty amount becomes 0 and is stopped by its check, so the order has a number in any
    // case.
    const [account_receipt, amount, otp] = [ui.phone.text, ui.amount.amount ?? 0, ui.otp.code]
    const answer = await submitOrder({
      button: ui.send,
      checks: [
        [account_receipt, 'Vui lòng nhập Số điện thoại Momo'],
        [amount, `Vui lòng nhập số ${Config.currency()} cần rút`],
        [otp, 'Vui lòng nhập mã OTP'],
      ],
      // Sends the phone number as typed. The groups of digits exist only on the slip.
      send: () => CastoutMomoChargeOut.execute({ amount, account_receipt, otp }),
      // The code is good for one order, so the field is emptied and the next order needs a new
      // one.
      spent: () => ui.otp.clearCode(),
    })
    if (answer) PopupController.showMessage(answer.message)
  }
}

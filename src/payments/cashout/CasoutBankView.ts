/*
 * A page for withdrawing money to a bank account. NeededData holds the list of banks and fills the
 * choice when it arrives, and each input draws the slip again from the current fields. The send
 * button and the return key in the code field both lead to onSubmit, which checks the fields,
 * sends the order and then asks for the banks again.
 */
import { Config } from '#core/config'
import { submitOrder } from '#core/kit/form'
import { otpChannels } from '#core/kit/OtpField'
import { readAnswer } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { bankForm, bankOption } from '../kit/bankForm'
import { bankPlate, withPlates } from '../kit/banks'
import { getCode } from '../kit/codes'
import { NeededData } from '../kit/NeededData'
import { inGroups } from '../kit/slip'
import { CastoutBankChargeOut, CastoutGetListBankCode } from './commands'

/** Pays money out to a bank account. */
export class CasoutBankView extends Component {
  private readonly banks

  constructor(
    private readonly ui = bankForm({
      code: { channels: [otpChannels.bot, otpChannels.sms] },
      hasPlates: true,
    }),
  ) {
    super()
    ui.node.attach(this)
    this.banks = ui.node.attach(
      new NeededData({
        load: async () =>
          readAnswer(await PopupController.busyWhile(CastoutGetListBankCode.execute()), banks => withPlates(banks)),
        show: banks => {
          ui.bank.options = banks.map(({ code, name }) => bankOption(code, name))
          this.showOrder()
        },
      }),
    )
  }

  protected override onLoad() {
    const { ui } = this
    ui.onInput(() => this.showOrder())
    ui.bank.onEmpty = () => this.banks.ask()
    ui.otp.onGetCode = () => getCode(ui.otp)
    ui.otp.onReturn = () => void this.onSubmit()
    ui.send.onPress = () => void this.onSubmit()
  }

  private get bank() {
    // Looks up the chosen code in the loaded list. The result is undefined while the list is
    // missing or no bank matches, and then the first check of onSubmit fails.
    return this.banks.value?.find(({ code }) => code === this.ui.bank.value)
  }

  private showOrder() {
    const { ui, bank } = this
    // Without a bank the sign is not touched, but the slip below still shows the other fields.
    if (bank) ui.slip.showSign(bankPlate(bank.code))
    // The grouping of the account number is for reading only. The order sends the text as it was
    // typed.
    ui.slip.show(ui.amount.amount, bank?.name ?? '', inGroups(ui.number.text), ui.name.text)
  }

  private async onSubmit() {
    const { ui, bank } = this
    // The values are taken once, before anything is sent, so the checks and the order see the same
    // input. A missing amount becomes 0, which fails its check just like an empty text.
    const [account_id, account_name, amount, otp] = [ui.number.text, ui.name.text, ui.amount.amount ?? 0, ui.otp.code]
    const answer = await submitOrder({
      button: ui.send,
      checks: [
        [bank, 'Vui lòng nhập chọn ngân hàng'],
        [account_id, 'Vui lòng nhập Số tài khoản'],
        [account_name, 'Vui lòng nhập Tên tài khoản'],
        [amount, `Vui lòng nhập số ${Config.currency()} cần rút`],
        [otp, 'Vui lòng nhập mã OTP'],
      ],
      // The "!" relies on the check of the bank above. If that check is removed, this line can
      // fail on undefined.
      send: () => CastoutBankChargeOut.execute({ short_bank_name: bank!.code, amount, account_id, account_name, otp }),
      spent: () => ui.otp.clearCode(),
    })
    // Runs whether the order succeeded or not.
    this.banks.ask()
    // Only an order that brought back an answer gets a message here.
    if (answer) PopupController.showMessage(answer.message)
  }
}

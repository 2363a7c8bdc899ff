/*
 * Lets the player withdraw money to a bank account. `NeededData` loads the rate, the limits and
 * the banks, and `showExchange` puts them into the form. Each input redraws the summary through
 * `showOrder`, which needs both the amount and the loaded rate. `confirmRedeemClicked` checks and
 * sends the order, then asks for the exchange data again.
 */
import { Config } from '#core/config'
import { OTPType } from '#core/config/otp'
import { submitOrder } from '#core/kit/form'
import { otpChannels } from '#core/kit/OtpField'
import { entriesOf } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { askForCode, onlyCodeChannel } from '#core/session/codes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { text } from '#engine/widgets/label'
import { bankForm } from '../kit/bankForm'
import { NeededData } from '../kit/NeededData'
import { balanceNote } from '../kit/parts'
import { inGroups } from '../kit/slip'
import { type BankExchange, described, GetListRedeemBankCommand, RedeemBankCommand } from './commands'

function redeemBankLayout() {
  const limits = text('', 'caption', { size: 20 })
  // `RedeemRewardView` uses the same cooldown key, so a change here alone would separate the two
  // pages.
  const code = { channels: [otpChannels.app, otpChannels.sms], cooldownKey: '@TimeGetOTPRedeem' } as const
  const rate = text('', 'caption', { size: 20 })
  const amountNotes = row({ gap: 18 }, [balanceNote(), limits])
  // The form gets the whole row with the balance as its `limits`, but the returned `limits` is
  // only the text in it, which `showExchange` writes.
  return { ...bankForm({ code, rate, limits: amountNotes, more: ['Bạn nhận'] }), rate, limits }
}

/** Pays money out to a bank account. The portal decides the rate and the limits. */
export class RedeemBankView extends Component {
  private readonly exchange

  constructor(private readonly ui = redeemBankLayout()) {
    super()
    ui.node.attach(this)
    // `ui` is already set here, so `showExchange` can use the form when the data arrive.
    this.exchange = ui.node.attach(
      new NeededData({
        load: () => PopupController.busyWhile(GetListRedeemBankCommand.execute()),
        show: exchange => this.showExchange(exchange),
      }),
    )
  }

  protected override onLoad() {
    const { ui } = this
    ui.onInput(() => this.showOrder())
    // If the banks are missing, a press on the empty choice asks for them again.
    ui.bank.onEmpty = () => this.exchange.ask()
    ui.otp.onGetCode = () => askForCode(ui.otp)
    ui.otp.onReturn = () => void this.confirmRedeemClicked()
    ui.send.onPress = () => void this.confirmRedeemClicked()
  }

  /**
   * Runs each time the page is shown, so it does not keep the inputs of an earlier visit.
   */
  protected override onEnable() {
    this.ui.otp.fixChannel(onlyCodeChannel(OTPType.SMS))
    this.clear()
  }

  private clear() {
    const { ui } = this
    for (const box of [ui.number, ui.name, ui.amount]) box.text = ''
    ui.otp.clearCode()
    this.showOrder()
  }

  private showOrder() {
    const { ui } = this
    const { amount } = ui.amount
    // With a rate of 0.8, an amount of 500.000 gives 400.000. Before the rate is loaded the result
    // is 0.
    const received = Math.round((amount ?? 0) * (this.exchange.value?.Rate ?? 0))
    // The values go by position, so their order must be that of the lines in the summary, with the
    // received sum last.
    ui.slip.show(
      amount,
      ui.bank.value ?? '',
      inGroups(ui.number.text),
      ui.name.text,
      `${Tool.formatNumber(received)} đ`,
    )
  }

  private showExchange({ Rate, Min, Max, Banks }: BankExchange) {
    // With a rate of 0.8 the example reads 80.000.
    const example = Tool.formatNumber(Math.round(100_000 * Rate))
    this.ui.rate.text = `Rút 100.000 ${Config.currency()} nhận được ${example} đ`
    this.ui.limits.text = `${Tool.formatMoneyToKMB(Min)} – ${Tool.formatMoneyToKMB(Max)}`
    // The portal knows a bank by its name, so the name is both the shown text and the value that
    // is sent.
    this.ui.bank.options = entriesOf(Banks).map(name => ({ value: name, text: name }))
    // The player may have typed an amount before the rate came, and the received sum was 0 until
    // now.
    this.showOrder()
  }

  private async confirmRedeemClicked() {
    const { ui } = this
    const exchange = this.exchange.value
    // Taken before the wait, so the amount and code that are sent are the ones that were checked.
    const [amount, otp, currency] = [ui.amount.amount ?? 0, ui.otp.code, Config.currency()]
    // Without exchange data both limits are 0, so the check for the data stands before those for
    // the limits.
    const [min, max] = [exchange?.Min ?? 0, exchange?.Max ?? 0]
    const answer = await submitOrder({
      button: ui.send,
      checks: [
        [amount, 'Vui lòng nhập số tiền muốn rút.'],
        [ui.number.text, 'Vui lòng nhập số tài khoản.'],
        [ui.name.text, 'Vui lòng nhập tên tài khoản.'],
        [exchange, 'Chưa có tỉ lệ quy đổi. Vui lòng thử lại!'],
        [amount <= max, `Số ${currency} rút tối đa là ${Tool.formatNumber(max)}`],
        [amount >= min, `Số ${currency} rút tối thiểu là ${Tool.formatNumber(min)}`],
        [otp, 'Vui lòng nhập mã OTP.'],
      ],
      needs: [amount, 'Số dư không đủ để thực hiện giao dịch.'],
      send: async () => {
        const reply = await RedeemBankCommand.execute({
          Amount: amount,
          BankName: ui.bank.value,
          BankAccountName: ui.name.text,
          BankAccount: ui.number.text,
          Otp: otp,
        })
        // Cleared after any reply, also a refusal, so the next try needs the code to be entered
        // again.
        ui.otp.clearCode()
        return described(reply)
      },
    })
    // The page may have been closed during the wait, and then its form must not be touched.
    if (!this.alive) return
    this.exchange.ask()
    // Without a successful answer the account and the amount stay, so the player can correct them.
    if (!answer) return
    PopupController.showMessage(answer.message)
    this.clear()
  }
}

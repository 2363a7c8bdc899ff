/*
 * Takes an amount and a bank, orders a deposit and shows the data that the player must copy into
 * his transfer. The menu and the slip share one place, and showSlip switches between them. A
 * preview adds the bonus to the entered amount as soon as the percentage is known. When a matching
 * sum arrives in the balance, the page returns to the form.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { submit } from '#core/kit/form'
import { moneyBox } from '#core/kit/moneyBox'
import { pageSize } from '#core/kit/tabbedWindow'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { space } from '#engine/layout'
import { text } from '#engine/widgets/label'
import { BankMenu, bankPlate, noBanksText } from '../kit/banks'
import { NeededData } from '../kit/NeededData'
import { captioned, hint, received } from '../kit/parts'
import { transferSlip } from '../kit/slip'
import { bonusOf, withBonus } from './bonus'
import { ChargeBankCommand, GetListTopupBankCommand } from './commands'
import { besideWidth, depositButtons, depositPage, formWidth } from './depositPage'

function topupBankLayout() {
  const menu = new BankMenu(besideWidth, pageSize.height)
  const limits = text('', 'caption', { size: 20 })
  const amount = moneyBox({ placeholder: 'Nhập số tiền' })
  const preview = received(formWidth)
  const after = hint('Chuyển khoản xong, ZOL tự vào tài khoản.')
  const buttons = depositButtons('NẠP TIỀN', 'NẠP TIỀN')
  const slip = transferSlip(besideWidth, 'Số tiền', [
    { caption: 'Số tài khoản', copied: 'Bạn đã copy số tài khoản!' },
    { caption: 'Tên tài khoản', copied: 'Bạn đã copy tên tài khoản!', small: true },
    { caption: 'Nội dung chuyển khoản', copied: 'Bạn đã copy nội dung chuyển khoản!', main: true },
  ])
  const node = depositPage(
    [
      captioned('Ngân hàng', menu.field),
      captioned('Số tiền', amount, limits),
      preview.node,
      space(),
      after,
      space(),
      buttons.send,
      buttons.again,
    ],
    [menu, slip.node],
  )
  return { node, menu, limits, amount, preview, after, buttons, slip }
}

/** A usual bank transfer. The player enters the amount and then copies the data of the receiver. */
export class TopupBankView extends Component {
  private readonly banks
  private bonus = 0
  /** The amount of the transfer whose data are shown. */
  private ordered = 0

  constructor(private readonly ui = topupBankLayout()) {
    super()
    ui.node.attach(this)
    // The object is kept, because its value holds the limits used by the checks and its ask method
    // is called again later.
    this.banks = ui.node.attach(
      new NeededData({
        load: () => GetListTopupBankCommand.execute(),
        show: ({ min, max, data }) => {
          ui.limits.text = `${Tool.formatMoneyToKMB(min)} – ${Tool.formatMoneyToKMB(max)}`
          ui.menu.banks = data
        },
        tell: note => (ui.menu.note = note),
      }),
    )
  }

  protected override onLoad() {
    const { ui } = this
    // Opening the menu must hide the slip first, since both occupy the same place.
    ui.menu.field.onPress = () => {
      this.showSlip(false)
      this.banks.ask()
    }
    ui.menu.onChange = () => this.showSlip(false)
    ui.amount.onAmount = () => this.showReceived()
    ui.amount.onReturn = () => void this.topupClicked()
    ui.buttons.send.onPress = () => void this.topupClicked()
    ui.buttons.again.onPress = () => void this.topupClicked()
    this.listenTo(BalanceController.onArrival, amount => this.onArrival(amount))
    // The bonus is read once when the page loads, not at each opening.
    void this.getBonus()
  }

  protected override onEnable() {
    this.ui.amount.amount = null
    this.showReceived()
    this.showSlip(false)
  }

  private async getBonus() {
    // Until the answer comes the bonus is 0 and the preview shows the bare amount. An amount typed
    // meanwhile must therefore be calculated again.
    this.bonus = await this.whileAlive(bonusOf('bank'))
    this.ui.preview.showBonus(this.bonus)
    this.showReceived()
  }

  private showReceived() {
    this.ui.preview.show(withBonus(this.ui.amount.amount ?? 0, this.bonus))
  }

  private showSlip(isOrdered: boolean) {
    const { ui } = this
    ui.menu.node.active = !isOrdered
    ui.slip.node.active = isOrdered
    ui.after.active = isOrdered
    ui.buttons.show(isOrdered)
  }

  /** Other money can arrive while the player still needs the data. That of his transfer comes with or without the bonus. */
  private onArrival(amount: number) {
    // If 100,000 was ordered and withBonus makes it 110,000, any arrival from 100,000 to 110,000
    // closes the slip. An arrival of 50,000 or 200,000 is taken as other money and leaves it open.
    if (amount < this.ordered || amount > withBonus(this.ordered, this.bonus)) return
    this.showSlip(false)
    this.showReceived()
  }

  private async topupClicked() {
    const { ui } = this
    // The return key in the amount field reaches the form also while its button waits.
    if (ui.buttons.isLocked) return
    // The list, the bank and the amount are fixed before the request, so the slip later shows what
    // was ordered, even if the form has changed.
    const banks = this.banks.value
    const { bank } = ui.menu
    const amount = ui.amount.amount ?? 0
    // The order of the checks matters: a missing list or bank is reported before the limits, which
    // are read from that list. The messages are built on every press, so they must cope with a
    // missing list too.
    const answer = await submit({
      checks: [
        [amount, 'Vui lòng nhập số tiền muốn nạp.'],
        [banks && bank, noBanksText],
        [amount >= (banks?.min ?? 0), `Số tiền nạp tối thiểu là ${Tool.formatNumber(banks?.min)}`],
        [amount <= (banks?.max ?? 0), `Số tiền nạp tối đa là ${Tool.formatNumber(banks?.max)}`],
      ],
      send: () => ChargeBankCommand.execute({ bank_code: bank!.code, amount, bank_id: bank!.id }),
    })
    // After closing there is nothing to show. Otherwise the list is asked for again, even when the
    // order failed.
    if (!this.alive) return
    this.banks.ask()
    if (!answer || !bank) return
    const { number, name, bankName, content } = answer.data
    ui.slip.show(bankPlate(bank.code), bankName, [number, name, content])
    ui.slip.figure.text = Tool.formatNumber(amount)
    // With the box empty, another press counts as amount 0 and stops at the first check, so the
    // same order is not sent twice by accident.
    ui.amount.amount = null
    // Kept for onArrival, since the box no longer holds the amount.
    this.ordered = amount
    this.showSlip(true)
  }
}

/*
 * Shows a form with a bank menu and an amount, whose button answers with a maintenance message and
 * sends nothing. The bank list comes from the same command as on the usual bank page.
 */
import { moneyBox } from '#core/kit/moneyBox'
import { pageSize } from '#core/kit/tabbedWindow'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { space } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { BankMenu } from '../kit/banks'
import { NeededData } from '../kit/NeededData'
import { captioned } from '../kit/parts'
import { GetListTopupBankCommand } from './commands'
import { besideWidth, depositPage, formWidth } from './depositPage'

function smartLinkLayout() {
  const menu = new BankMenu(besideWidth, pageSize.height)
  const amount = moneyBox({ placeholder: 'Nhập số tiền' })
  const next = button({ text: 'TIẾP TỤC', height: 84, width: formWidth })
  const node = depositPage([captioned('Ngân hàng', menu.field), captioned('Số tiền', amount), space(), next], [menu])
  return { node, menu, amount, next }
}

/** Deposits through the bank's own page. The portal does not offer this now. */
export class SmartLinkView extends Component {
  constructor(private readonly ui = smartLinkLayout()) {
    super()
    ui.node.attach(this)
    ui.node.attach(
      new NeededData({
        load: () => GetListTopupBankCommand.execute(),
        // Only the banks are taken from the answer. Its limits for the amount are not shown on
        // this page.
        show: ({ data }) => (ui.menu.banks = data),
        // Notes about the loading go into the menu, where the banks would be.
        tell: note => (ui.menu.note = note),
      }),
    )
  }

  protected override onLoad() {
    this.ui.next.onPress = () => PopupController.showMessageError('Đang Bảo Trì')
  }

  protected override onEnable() {
    // Each opening starts with an empty amount, while the chosen bank is left alone.
    this.ui.amount.amount = null
  }
}

import { moneyBox } from '#core/kit/moneyBox'
import { pageSize } from '#core/kit/tabbedWindow'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { space } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { BankMenu } from '../kit/banks'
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
  }

  protected override onLoad() {
    this.ui.next.onPress = () => PopupController.showMessageError('Đang Bảo Trì')
    void this.getBanks()
  }

  protected override onEnable() {
    this.ui.amount.amount = null
  }

  private async getBanks() {
    const answer = await this.whileAlive(GetListTopupBankCommand.execute())
    this.ui.menu.banks = answer.ok ? answer.data.data : []
    if (!answer.ok) PopupController.showMessageError(answer.message)
  }
}

/*
 * Shows the safe balance from the sign-in data and offers a button that opens the safe tab of the
 * shop. The panel moves no money itself. It listens to LoginController, so the amount follows each
 * change that the controller announces while the page is open.
 */
import { ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { mainButton } from '#core/kit/formGrid'
import { purse } from '#core/kit/purse'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { formWidth, type Subject, subjectPage } from '../../kit/subjectPage'
import { panelHeight } from './panelHeight'

function safeLayout() {
  // The amount label is handed out separately, because its text is filled in later by showAmount.
  const { node: held, amount } = purse({ width: formWidth, name: 'Đang giữ trong két' })
  const open = mainButton({ text: 'MỞ KÉT', width: formWidth })
  const subject: Subject = {
    icon: 'icon-locked-with-key',
    title: 'Két an toàn',
    note: 'ZOL trong két không dùng để chơi, nên không lo thua hết.',
    height: panelHeight,
  }
  const node = subjectPage(subject, [held, open])
  return { node, amount, open }
}

/** Shows how much is in the safe. In the shop the player puts money in and takes it out. */
export class SafePanel extends Component {
  constructor(private readonly ui = safeLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    this.ui.open.onPress = () => LobbyController.createShopView(ShopTab.SAFE)
    const show = () => this.showAmount()
    this.listenTo(LoginController.onChange, show)
    // Listening covers later changes only, so the current balance is written once here.
    show()
  }

  /**
   * A missing account or balance is shown as 0.
   */
  private showAmount() {
    this.ui.amount.text = Tool.formatNumber(LoginController.getLoginResponse()?.SafeBalance ?? 0)
  }
}

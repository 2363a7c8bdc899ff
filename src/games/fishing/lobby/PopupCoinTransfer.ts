import { BalanceController } from '#core/balance/BalanceController'
import { LobbyController } from '#core/controllers/LobbyController'
import { moneyOrderText } from '#core/net/answer'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { account } from '../account'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import { transferLayout } from './transferLayout'

/** The two directions, with the balance that pays. `sign` is 1 when the money goes to the fishing server. */
const ways = {
  cashIn: { sign: 1, from: 'Số dư ZOL', balance: () => BalanceController.getBalance() },
  cashOut: { sign: -1, from: 'Số dư Bắn Cá', balance: () => account.CoinFish },
} as const

/** Moves money between the portal and the fishing server. */
export class PopupCoinTransfer extends Component {
  private readonly ui = transferLayout()

  constructor() {
    super()
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.tabs.onChange = () => this.reset()
    ui.submit.onPress = () => void this.submit()
    ui.clear.onPress = () => {
      ui.edbCoin.text = '0'
    }
    for (const { button, value } of ui.quickButtons)
      button.onPress = () => {
        ui.edbCoin.amount = value
      }
    const show = () => this.showBalance()
    BalanceController.onStore.add(show)
    this.addCleanup(() => BalanceController.onStore.delete(show))
    this.addCleanup(account.purse.on('change', show))
    this.reset()
  }

  private get way() {
    return ways[this.ui.tabs.chosen]
  }

  private reset() {
    this.ui.edbCoin.text = ''
    this.showBalance()
  }

  private showBalance() {
    this.ui.lblFrom.text = this.way.from
    this.ui.lblBalance.text = Tool.formatNumber(this.way.balance())
  }

  private async submit() {
    const { amount } = this.ui.edbCoin
    if (!amount) return PopupController.showMessageError('Số tiền đã nhập không hợp lệ.')
    const order = client.request('pomvuCashin', {
      ccash: this.way.sign * amount,
      access_token: ServerConnector.getToken() ?? '',
    })
    const reply = await PopupController.busyWhile(order)
    // Also when the window is closed by now, because the portal's balance has changed.
    LobbyController.refreshAccountInfo()
    if (!this.alive) return
    if (!reply) return this.onLost()
    if (!reply.ok) return PopupController.showMessageError('Thao tác thất bại, vui lòng thử lại sau.')
    account.purse.take(reply.newCash)
    this.reset()
  }

  /** There was no answer, so the money may have been moved. The server is asked how much the player has now. */
  private onLost() {
    PopupController.showMessageError(moneyOrderText)
    this.reset()
    if (client.isConnected()) void client.login()
  }
}

import { LobbyController } from '#core/controllers/LobbyController'
import { moneyOrderText } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { numberOf } from '../net/data'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import { Broadcast, BroadcastReceiver } from '../shared/BroadcastReceiver'
import { Configs } from '../shared/Configs'
import { transferLayout } from './transferLayout'

/** The two directions, with the balance that pays. `sign` is 1 when the money goes to the fishing server. */
const ways = {
  cashIn: { sign: 1, from: 'Số dư ZOL', balance: () => Configs.Login.Coin },
  cashOut: { sign: -1, from: 'Số dư Bắn Cá', balance: () => Configs.Login.CoinFish },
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
    BroadcastReceiver.register(Broadcast.USER_UPDATE_COIN, () => this.showBalance(), this)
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
    const order = client.request('pomvuCashin', { ccash: this.way.sign * amount, access_token: Configs.Login.Token })
    const reply = await PopupController.busyWhile(order)
    // Also when the window is closed by now, because the portal's balance has changed.
    LobbyController.refreshAccountInfo()
    if (!this.alive) return
    if (!reply) return this.onLost()
    if (!reply.ok) return PopupController.showMessageError('Thao tác thất bại, vui lòng thử lại sau.')
    Configs.Login.CoinFish = numberOf(reply.newCash)
    BroadcastReceiver.send(Broadcast.USER_UPDATE_COIN)
    this.reset()
  }

  /** There was no answer, so the money may have been moved. The server is asked how much the player has now. */
  private onLost() {
    PopupController.showMessageError(moneyOrderText)
    this.reset()
    if (client.isConnected()) void client.login()
  }
}

/*
 * Lets the player move an amount between his two balances. The chosen tab selects an entry of
 * `ways`, which gives both the balance on show and the sign of the amount. Submitting goes through
 * `submitOrder` to `transfer`, which sends one signed request and stores the new balance in the
 * shared purse. The purse's event then redraws the label here and in the lobby.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { submitOrder } from '#core/kit/form'
import { type Answer, moneyOrderText, unanswered } from '#core/net/answer'
import { ServerConnector } from '#core/net/ServerConnector'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { account } from '../net/account'
import type { Data } from '../net/data'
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
    // The new tab also empties the box, so an amount typed for one direction is not carried over
    // to the other.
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
    // The tab decides which of the two balances is on show, so a change of either one redraws it.
    this.listenTo(BalanceController.onStore, show)
    this.addCleanup(account.purse.on('USER_UPDATE_COIN', show))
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

  private submit() {
    const amount = this.ui.edbCoin.amount ?? 0
    return submitOrder({
      button: this.ui.submit,
      checks: [[amount, 'Số tiền đã nhập không hợp lệ.']],
      // Both directions use the same request, and the sign tells them apart: taking out 200,000
      // sends -1 * 200,000 = -200,000.
      send: () => transfer(this.way.sign * amount),
      // The popup may be gone when this runs, and then its widgets are left alone.
      spent: () => this.alive && this.reset(),
    })
  }
}

async function transfer(ccash: number): Promise<Answer<Data>> {
  // Nothing has been sent at this point, so no money can have moved, unlike in the case below.
  if (!client.isConnected()) return unanswered()
  const reply = await client.request('pomvuCashin', { ccash, access_token: ServerConnector.getToken() ?? '' })
  // Null means that the connection was lost or that 15 seconds passed. After a loss no sign-in is
  // started here, because the client signs in whenever the socket opens.
  if (!reply) {
    // The money may have been moved. With the sign-in the server tells how much the player has now.
    if (client.isConnected()) void client.login()
    return unanswered(moneyOrderText)
  }
  if (!reply.ok) return { ok: false, code: -1, message: 'Thao tác thất bại, vui lòng thử lại sau.', data: {} }
  // If `newCash` is missing, `take` keeps the old balance.
  account.purse.take(reply.newCash)
  return { ok: true, data: reply, message: '' }
}

/*
 * Moves money between the portal and the wallet of one game, and starts that game. Opening reads
 * the stored game id, finds the wallet that belongs to it, and asks the server for the amounts and
 * the rate. The rate then feeds the estimates under both forms, which change with each amount
 * typed. An order shows the new balances from its answer. Answers can arrive after the window has
 * closed, so the code checks `alive` before it touches the window again.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { BalanceView } from '#core/balance/BalanceView'
import { LobbyController } from '#core/controllers/LobbyController'
import { submitOrder } from '#core/kit/form'
import { readUnasked } from '#core/kit/readUnasked'
import type { Answer } from '#core/net/answer'
import type { Command } from '#core/net/command'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { Button } from '#engine/widgets/button'
import {
  DepositCommand,
  LaunchCommand,
  type WalletOrder,
  type WalletState,
  type Wallets,
  WalletsCommand,
  WithdrawCommand,
} from '../commands'
import { openOutside } from '../openOutside'
import { walletOf } from '../wallets'
import { dongFor, zolFor } from './exchange'
import { walletLayout } from './layout'

/** Opened before a game that has its own wallet. The player puts money into the wallet or takes it out. */
export class GameAPIController extends Component {
  private gameID = ''
  private typeGame = ''
  /**
   * Used for the estimates until the server has sent the real rate.
   */
  private rateConfig = 1

  constructor(private readonly ui = walletLayout()) {
    super()
    ui.window.node.attach(this)
    ui.window.node.attach(new BalanceView(ui.txtBalance0.amount))
  }

  protected override onLoad() {
    const { ui } = this
    ui.window.onClosed = () => LobbyController.destroyJoinGameAPIView()
    ui.ways.onChange = way => this.showTransfer(way === 'transfer')
    ui.edxTransfer.onAmount = () => this.showTotals()
    ui.edxCashOut.onAmount = () => this.showTotals()
    ui.transfer.onPress = () =>
      void this.order(ui.transfer, DepositCommand, ui.edxTransfer.amount, 'Vui lòng nhập số tiền cần chuyển.')
    ui.cashOut.onPress = () =>
      void this.order(ui.cashOut, WithdrawCommand, ui.edxCashOut.amount, 'Vui lòng nhập số tiền cần rút.')
    ui.play.onPress = () => void this.onClickChoiNgay()
    // The first opening takes the same path as later ones. The handlers above must be set by then.
    this.reopened()
  }

  /** Called when the window is opened again, perhaps for another game. */
  reopened() {
    // The id must be stored under this key before the window opens.
    this.gameID = Tool.getItem('@gameIDAPI') ?? ''
    this.typeGame = walletOf(this.gameID)
    this.ui.ways.chosen = 'transfer'
    this.showTransfer(true)
    // Shows zero until the answer comes, so that the amount from the game before is not taken for
    // this one.
    this.showWallet(0)
    this.showTotals()
    void this.getWallets()
  }

  private showTransfer(isTransfer: boolean) {
    this.ui.nodeTransfer.active = isTransfer
    this.ui.nodeCashOut.active = !isTransfer
  }

  private async getWallets() {
    // Bound to the life of the window, because the answer is only of use for its texts.
    const answer = await readUnasked(this.whileAlive(PopupController.busyWhile(WalletsCommand.execute())))
    if (answer) this.onWalletsResponse(answer.data)
  }

  private onWalletsResponse(wallets: Wallets) {
    const { ui } = this
    this.rateConfig = wallets.rateCashOut
    // At a rate of 0.83 this is `83.000 VNĐ`, and the two forms show it in opposite directions.
    const dong = dongFor(100_000, this.rateConfig)
    ui.txtTileTransfer.text = `Tỉ lệ: 100.000 ZOL = ${dong}`
    ui.txtTileCashOut.text = `Tỉ lệ: ${dong} = 100.000 ZOL`
    // A wallet that is not in the answer counts as empty.
    this.showWallet(wallets[this.typeGame] ?? 0)
    // The rate may have changed, and the player may have typed an amount already.
    this.showTotals()
  }

  private showWallet(amount: number) {
    this.ui.txtBalanceCashOut.amount.text = Tool.formatNumber(amount)
  }

  /** Shows what the player will get. The server calculates the real amount itself. */
  private showTotals() {
    // Both forms are updated, also the hidden one, so its total is right when the player changes
    // tabs.
    const { ui } = this
    ui.lbTotalTransfer.text = dongFor(ui.edxTransfer.amount, this.rateConfig)
    ui.lbTotalCashOut.text = zolFor(ui.edxCashOut.amount, this.rateConfig)
  }

  private async order(
    button: Button,
    command: Command<WalletOrder, Answer<WalletState>>,
    amount: number | null,
    whenEmpty: string,
  ) {
    const answer = await submitOrder({
      button,
      checks: [[amount, whenEmpty]],
      // The wallet is read when the order is sent, so it is the one of the game shown at that
      // moment.
      send: () => command.execute({ amount: amount ?? 0, wallet: this.typeGame }),
      recheck: () => void (this.alive && this.getWallets()),
    })
    if (!answer) return
    PopupController.showMessage(answer.message)
    // The player's balance concerns the whole lobby, so it is updated even if this window has
    // closed. Only the game's wallet depends on the window.
    BalanceController.readBalance(answer.data.Balance)
    if (this.alive) this.showWallet(answer.data.wallet_game)
  }

  private async onClickChoiNgay() {
    // Not bound to the window: if the player closes it while waiting, the game still opens.
    const answer = await PopupController.busyWhile(LaunchCommand.execute({ game_id: this.gameID }))
    if (!answer.ok) return PopupController.showMessageError(answer.message)
    openOutside(answer.data)
    // On an error the window stays open, so the player can press again.
    if (this.alive) this.ui.window.close()
  }
}

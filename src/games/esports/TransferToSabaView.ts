/*
 * Moves money between the player's main balance and the wallet for sports bets, and opens the
 * betting page. One direction drives the wallet names, the previewed amounts and the order that is
 * sent. Loading fetches the wallet's balance and the page link; the balance then limits
 * withdrawals and decides whether the page may be opened. Answers can come after the window has
 * closed, so later steps that touch it ask for `alive` first.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { readIfShort } from '#core/balance/funds'
import { Config } from '#core/config'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { submitOrder } from '#core/kit/form'
import { readUnasked } from '#core/kit/readUnasked'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { EsportsAccountInfoCommand, EsportsLinkCommand, EsportsTransactionCommand } from './commands'
import { type Direction, exchange } from './exchange'
import { transferLayout } from './layout'

const wallets: Readonly<Record<Direction, readonly [from: string, to: string]>> = {
  Deposit: ['ZOL', 'SabaEsports'],
  Withdrawal: ['SabaEsports', 'ZOL'],
}

/** The window for sports bets: the player moves money to the maker's wallet and opens the maker's page. */
export class TransferToSabaView extends Component {
  private direction: Direction = 'Deposit'
  private esportBalance = 0
  /**
   * Null until a link has come. A press on play then opens nothing and only asks for one.
   */
  private link: string | null = null

  constructor(private readonly ui = transferLayout()) {
    super()
    ui.window.node.z = Config.getZINDEX()
    ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.window.onClosed = () => LobbyController.destroyDynamicView(GameId.ESPORTS)
    ui.turn.onPress = () => this.show(this.direction === 'Deposit' ? 'Withdrawal' : 'Deposit')
    ui.editBoxCoin.onAmount = () => this.showExchange()
    ui.transfer.onPress = () => void this.onClickTransfer()
    ui.play.onPress = () => void this.onClickPlay()
    this.show('Deposit')
    void PopupController.busyWhile(Promise.all([this.getAccountInfo(), this.getLink()]))
  }

  private show(direction: Direction) {
    this.direction = direction
    const [from, to] = wallets[direction]
    this.ui.lbNamePortal.text = from
    this.ui.lbNameGame.text = to
    this.showExchange()
  }

  private showExchange() {
    const { ui } = this
    // An amount that is not filled in counts as 0, so the preview always has numbers to show.
    const { received, sent, givenBack } = exchange(this.direction, ui.editBoxCoin.amount ?? 0)
    ui.lbCoinNhan.text = Tool.formatNumber(received)
    ui.lbCoinChuyen.text = Tool.formatNumber(sent)
    ui.lbCoinHoan.text = Tool.formatNumber(givenBack)
  }

  private showCoin(balance: number) {
    this.esportBalance = balance
    this.ui.lbCoin.text = String(balance)
  }

  private async getAccountInfo() {
    const answer = await readUnasked(this.whileAlive(EsportsAccountInfoCommand.execute()))
    if (!answer) return
    this.showCoin(answer.data.SabeCoin)
    // Awaited before the main balance is judged. The window may close in the meantime, hence the
    // check that follows.
    await readIfShort(1)
    if (this.alive && BalanceController.getBalance() <= 0)
      PopupController.mentionError('Không đủ số dư từ ví ZOL. Số tiền chuyển ví 100K ZOL trở lên')
  }

  private async getLink() {
    const answer = await readUnasked(this.whileAlive(EsportsLinkCommand.execute()))
    // A failed read keeps the earlier link, while an answer without links clears it.
    if (answer) this.link = answer.data.SabeLink?.[0] ?? null
  }

  private async onClickTransfer() {
    if (PopupController.isBusy) return PopupController.showMessageError('Thao tác quá nhanh')
    const amount = this.ui.editBoxCoin.amount ?? 0
    // Taken once, so that the checks and the order agree even if the player turns the direction
    // while it is under way.
    const { direction, esportBalance } = this
    const tooMuch = (purse: string) => `Số tiền của bạn trong ${purse} không đủ để thực hiện giao dịch`
    // An amount of 0 stops at the first check. Withdrawing 500 with 300 in the wallet stops at the
    // second. A deposit passes that one and is measured by `needs` instead, which is 0 for a
    // withdrawal.
    const answer = await submitOrder({
      button: this.ui.transfer,
      checks: [
        [amount, 'Nhập số tiền cần Giao dịch'],
        [direction === 'Deposit' || amount <= esportBalance, tooMuch('ví')],
      ],
      needs: [direction === 'Deposit' ? amount : 0, tooMuch('Game')],
      send: () => EsportsTransactionCommand[direction].execute({ Amount: amount, Wallet: 'SabaEsports' }),
      recheck: () => void (this.alive && this.getAccountInfo()),
    })
    if (!answer) return
    PopupController.showMessage(answer.message)
    // The main balance is used beyond this window, so it is updated even when the window has
    // closed; only the wallet's label needs `alive`.
    BalanceController.readBalance(answer.data.Balance)
    if (this.alive) this.showCoin(answer.data.EsportBalance)
  }

  private async onClickPlay() {
    // Less than one whole unit, such as 0.9, counts as empty.
    if (Math.trunc(this.esportBalance) <= 0)
      return PopupController.showMessageError('Số tiền của bạn trong Ví không đủ chơi game!')
    if (this.link) Config.openLink(this.link)
    // The link in hand has been used by now, so this reads one for the next press.
    await PopupController.busyWhile(this.getLink())
  }
}

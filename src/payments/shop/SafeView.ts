/*
 * Moves money between the playing balance and the safe through two mirrored forms. Each opening
 * empties the inputs and reads the safe's amount anew. Both submit buttons and the return keys end
 * in move, which sends the order, announces success and hands the two new balances to their
 * displays. Answers can overlap, so a shared version counter decides whether a balance read may
 * still be shown.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { BalanceView } from '#core/balance/BalanceView'
import { Config } from '#core/config'
import { OTPType } from '#core/config/otp'
import { LobbyController } from '#core/controllers/LobbyController'
import { type Order, submitOrder } from '#core/kit/form'
import { formCard } from '#core/kit/formGrid'
import { faintIcon } from '#core/kit/largeIcon'
import { moneyBox } from '#core/kit/moneyBox'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { purse } from '#core/kit/purse'
import { pageSize } from '#core/kit/tabbedWindow'
import { PopupController } from '#core/popups/PopupController'
import { onlyCodeChannel } from '#core/session/codes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row, space } from '#engine/layout'
import type { Child } from '#engine/node'
import { button } from '#engine/widgets/button'
import { getCode } from '../kit/codes'
import { captioned } from '../kit/parts'
import { DepositCommand, GetBalanceCommand, WithdrawCommand } from './commands'

/**
 * Two cards and one gap fill the page: for a page 1024 wide, each card gets (1024 - 24) / 2 = 500
 * and its content 500 - 48 = 452.
 */
const gap = 24
const [width, height] = [(pageSize.width - gap) / 2, pageSize.height]
const inner = width - 48

/** One side of the window: a form that moves money to the other side. Its verb is also the form's name. */
function side(name: string, verb: 'gửi' | 'rút', caption: string, more?: Child) {
  const balance = purse({ width: inner, name })
  const amount = moneyBox({ placeholder: 'Nhập số tiền', icon: 'coin', form: verb })
  // Only the safe's side passes more, the code field. It therefore gets the gold button, while the
  // other side gets the azure one and the faint icon in the free space.
  const send = button({ text: caption, height: 84, kind: more ? 'gold' : 'azure' })
  const node = formCard({ width, height }, [
    more ? null : faintIcon('icon-locked-with-key', { width: 200, height: 200, pin: { right: 16, bottom: 120 } }),
    column({ width: inner, height: height - 48, gap: 12, align: 'stretch' }, [
      balance.node,
      captioned(`Số ${Config.currency()} cần ${verb}`, amount),
      more,
      space(),
      send,
    ]),
  ])
  return { node, balance, amount, send }
}

function safeLayout() {
  // The form name must stay equal to the verb given to side for the safe, so that the code field
  // and the amount box belong to the same form.
  const otp = new OtpField({
    form: 'rút',
    width: inner,
    narrow: true,
    placeholder: 'Nhập mã',
    channels: [otpChannels.bot, otpChannels.app, otpChannels.sms],
    cooldownKey: '@TimeGetOTPSafe',
  })
  const base = side('Số dư chơi game', 'gửi', 'GỬI VÀO KÉT')
  // BalanceView is given the playing balance's figure. This class itself writes only the safe's
  // figure.
  base.node.attach(new BalanceView(base.balance.amount))
  const safe = side('Trong két', 'rút', 'RÚT KHỎI KÉT', captioned('Mã OTP', otp))
  return { node: row({ ...pageSize, gap }, [base.node, safe.node]), base, safe, otp }
}

const noAmountText = 'Vui lòng nhập số tiền'

type Purses = { Balance: number; SafeBalance: number }

/** The safe: games cannot use the money in it. To take money out, the player needs a one-time code. */
export class SafeView extends Component {
  /** Grows with everything that may tell a new amount, so that an older answer cannot replace it. */
  private version = 0

  constructor(private readonly ui = safeLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { base, safe, otp } = this.ui
    this.showSafe(0)
    base.send.onPress = () => void this.freezeClicked()
    base.amount.onReturn = () => void this.freezeClicked()
    safe.send.onPress = () => void this.openClicked()
    otp.onReturn = () => void this.openClicked()
    otp.onGetCode = () => getCode(otp)
  }

  protected override onEnable() {
    const { base, safe, otp } = this.ui
    for (const { amount } of [base, safe]) amount.amount = null
    otp.clearCode()
    otp.fixChannel(onlyCodeChannel(OTPType.TELEGRAM))
    LobbyController.refreshAccountInfo()
    void this.getSafeBalance()
  }

  /**
   * Raising the version here makes every read still under way outdated. If a read started as
   * version 5 and a deposit answer is shown meanwhile, the version becomes 6 and the older read is
   * dropped.
   */
  private showSafe(amount: number) {
    this.version++
    this.ui.safe.balance.amount.text = Tool.formatNumber(amount)
  }

  /** The other amount is the player's balance, which the lobby keeps up to date. */
  private async getSafeBalance() {
    // Taking a new number also outdates earlier reads, so of two overlapping reads only the later
    // one can be shown. A failed read leaves the present figure.
    const version = ++this.version
    const answer = await this.whileAlive(GetBalanceCommand.execute())
    if (answer.ok && version === this.version) this.showSafe(answer.data.safebalance)
  }

  private freezeClicked() {
    const { send: button, amount: box } = this.ui.base
    // An empty box holds null, which becomes 0 and fails the amount check. The value is taken at
    // the press, so later typing does not change the order.
    const amount = box.amount ?? 0
    return this.move('Gửi két thành công', {
      button,
      checks: [[amount, noAmountText]],
      send: () => DepositCommand.execute({ amount }),
      spent: () => {
        box.amount = null
      },
    })
  }

  private openClicked() {
    const { safe, otp: field } = this.ui
    const [amount, otp] = [safe.amount.amount ?? 0, field.code]
    return this.move('Rút két thành công', {
      button: safe.send,
      checks: [
        [amount, noAmountText],
        [otp, 'Vui lòng nhập mã OTP'],
      ],
      send: () => WithdrawCommand.execute({ amount, otp }),
      // Both inputs are emptied, because the next withdrawal needs its own amount and code.
      spent: () => {
        safe.amount.amount = null
        field.clearCode()
      },
    })
  }

  private async move(done: string, order: Order<Purses>) {
    // The recheck reads the safe's amount from the server, but only while this view still exists.
    const answer = await submitOrder({ ...order, recheck: () => void (this.alive && this.getSafeBalance()) })
    if (!answer) return
    PopupController.showMessage(done)
    // The playing balance lives outside this view, so it is updated even if the player has closed
    // the page during the request. Only the safe's figure needs the view to be alive.
    BalanceController.readBalance(answer.data.Balance)
    if (this.alive) this.showSafe(answer.data.SafeBalance)
  }
}

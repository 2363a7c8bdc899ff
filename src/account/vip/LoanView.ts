/*
 * Reads what the player can borrow or owes, shows the matching screen, and sends the orders to
 * borrow or to pay back. Every time the component is enabled, the answer goes into offer, which
 * decides the screen and gives the amount that is reported after an order. Both orders end in
 * finish, which refreshes the VIP page and then this one, whether the order was granted or not.
 */
import { DDNA } from '#core/analytics'
import { DDNATransactionName } from '#core/analytics/names'
import { AccountTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { readUnasked } from '#core/kit/readUnasked'
import { askForCode, onlyCodeChannel } from '#core/session/codes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { showOnly } from '../kit/showOnly'
import { GetVIPLoanInfoCommand, type Loan, type QuarterInfo } from './commands'
import { loanLayout } from './loanLayout'
import { borrow, payBack } from './loans'
import { VIPController } from './VIPController'

/** The page for loans of game money. It shows an offer, a debt, or that there is neither. */
export class LoanView extends Component {
  private offer: Loan = { LoanAmount: 0, OldDebt: 0 }

  constructor(private readonly ui = loanLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.otp.fixChannel(onlyCodeChannel())
    ui.otp.onGetCode = () => this.getOTPClicked()
    ui.otp.onReturn = () => void this.loanClicked()
    ui.loan.onPress = () => void this.loanClicked()
    ui.pay.onPress = () => void this.payClicked()
    ui.vip.onPress = () => this.openVIPClicked()
  }

  protected override onEnable() {
    void this.getLoanInfo()
  }

  private async getLoanInfo() {
    const answer = await readUnasked(this.whileAlive(GetVIPLoanInfoCommand.execute()))
    if (answer) return this.onGetVIPLoanInfoResponse(answer.data)
    const { screens } = this.ui
    // A failed reading shows 'missing' only if no screen is active yet. A later failure keeps the
    // offer or debt that is already visible.
    if (!Object.values(screens).some(({ active }) => active)) showOnly(screens, 'missing')
  }

  private onGetVIPLoanInfoResponse({ LoanInfor }: QuarterInfo) {
    this.offer = LoanInfor ?? { LoanAmount: 0, OldDebt: 0 }
    const { LoanAmount, OldDebt } = this.offer
    const { ui } = this
    ui.payAmount.text = Tool.formatNumber(OldDebt)
    ui.loanAmount.text = Tool.formatNumber(LoanAmount)
    // A debt goes before an offer: with OldDebt 200 and LoanAmount 500 the page shows 'pay'.
    // Without LoanInfor both amounts are 0, which gives 'lock'.
    showOnly(ui.screens, OldDebt > 0 ? 'pay' : LoanAmount > 0 ? 'loan' : 'lock')
  }

  private getOTPClicked() {
    askForCode(this.ui.otp)
  }

  private async loanClicked() {
    // Taken before the await, because a new answer may replace offer while the order is on its
    // way.
    const { LoanAmount } = this.offer
    const isGranted = await borrow(this.ui.loan, this.ui.otp.code)
    this.finish(isGranted, DDNATransactionName.VIP_LOAN, LoanAmount)
  }

  private async payClicked() {
    const { OldDebt } = this.offer
    this.finish(await payBack(this.ui.pay), DDNATransactionName.VIP_LOAN_RETURN, OldDebt)
  }

  private finish(isGranted: boolean, name: DDNATransactionName, amount: number) {
    if (isGranted) DDNA.vipSummary(name, amount)
    // The page of the programme may still be open below the shop.
    VIPController.getLoanInfo()
    // The page may have been closed during the order. The steps above do not need it, but those
    // below work on its own widgets.
    if (!this.alive) return
    if (isGranted) this.ui.otp.reset()
    void this.getLoanInfo()
  }

  private openVIPClicked() {
    LobbyController.destroyShopView()
    LobbyController.createAccountView(AccountTab.VIP)
  }
}

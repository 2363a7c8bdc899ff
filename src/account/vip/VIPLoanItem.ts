/*
 * Shows the loan as a tile whose links and button depend on the offered amount and the debt.
 * Borrowing at once goes through a popup that asks for a code, and paying back through a popup
 * that asks for consent. Both then have the loans read again through VIPController, and that
 * answer brings the tile up to date by updateItem.
 */
import { Config } from '#core/config'
import { ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { Button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { textButton } from '#engine/widgets/textButton'
import type { Loan } from './commands'
import { borrow, payBack } from './loans'
import { benefitTile, descriptionWidth, showClaim, showState } from './tiles'
import { VIPController } from './VIPController'

/** The loan. Its button opens the loan page. The link above it borrows or pays back at once. */
export class VIPLoanItem extends Component {
  private readonly borrowNow = textButton({ text: 'Vay nhanh bằng mã OTP', press: () => this.showPopupConfirmLoan() })
  private readonly payNow = textButton({ text: 'Hoàn trả ngay', press: () => this.askForRefund() })
  private readonly ui = benefitTile('vip-loan', [
    text('Vay tối đa 50% thưởng quý hiện tại', 'caption', { wrap: descriptionWidth }),
    this.borrowNow,
    this.payNow,
  ])
  /**
   * Stays null until the first updateItem. The question about paying back takes the debt from
   * here.
   */
  private loan: Loan | null = null

  constructor() {
    super()
    this.ui.node.attach(this)
    this.ui.title.text = 'Vay tiền game'
    this.ui.claim.onPress = () => LobbyController.createShopView(ShopTab.LOAN)
  }

  updateItem(loan: Loan) {
    const { ui } = this
    const { LoanAmount, OldDebt } = loan
    this.loan = loan
    // With neither an offer nor a debt the tile looks 'done' and its button cannot be used. A debt
    // alone keeps the button usable, with the short text 'Vay'.
    const none = LoanAmount <= 0 && OldDebt <= 0
    const offer = LoanAmount > 0 ? `Vay ${Tool.formatNumber(LoanAmount)} ${Config.currency()}` : 'Vay'
    this.payNow.node.active = OldDebt > 0
    // The two links exclude each other, and a debt goes first. LoanAmount 500 with no debt shows
    // the link to borrow, and a debt of 200 beside it shows only the one to pay back.
    this.borrowNow.node.active = LoanAmount > 0 && OldDebt <= 0
    showState(ui.face, none ? 'done' : 'wait')
    showClaim(ui.claim, none ? 'Chưa đủ điều kiện' : offer, !none, 'Vay tiền game')
  }

  private showPopupConfirmLoan() {
    const question = 'Để vay tiền, bạn cần nhập mã OTP?'
    PopupController.showPopupOTP(question, 'Đồng ý', button => void this.confirmLoanClicked(button))
  }

  private async confirmLoanClicked(button: Button) {
    // The button belongs to the popup, not to this tile. The code is fetched from the popup at the
    // moment of the press, before the order starts.
    const isGranted = await borrow(button, PopupController.getOTPPopup())
    VIPController.getLoanInfo()
    if (isGranted) VIPController.showReward(this.node)
  }

  private askForRefund() {
    const debt = `${Tool.formatNumber(this.loan?.OldDebt)} ${Config.currency()}`
    this.showPopupRefund(`Bạn muốn hoàn trả khoản vay ${debt}?`)
  }

  private showPopupRefund(content: string) {
    const close = () => PopupController.closePopup()
    PopupController.showPopup(content, 'Đóng', 'Hoàn Trả', close, () => void this.confirmRefundClicked())
  }

  private async confirmRefundClicked() {
    PopupController.closePopup()
    // There is no button to pass, as the popup with the pressed one has just been closed.
    await payBack(null)
    VIPController.getLoanInfo()
  }
}

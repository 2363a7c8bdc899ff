/*
 * Asks for the one-time code that completes a sign-in. The code can be requested again through the
 * chosen channel, and a confirmed code is exchanged for the sign-in data with which the player
 * enters.
 */
import { Config } from '#core/config'
import { OTPType } from '#core/config/otp'
import { LoginController } from '#core/controllers/LoginController'
import { submit } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'
import { receiveSignIn } from '#core/session/signIn'
import { GetLoginOTPCommand, LoginOTPCommand } from './commands'
import { enter } from './entry'
import { LoginPanelView } from './LoginPanelView'
import { loginOTPLayout } from './loginOTPLayout'

/** The second step of a sign-in, for accounts that need a one-time code. */
export class LoginOTPView extends LoginPanelView<ReturnType<typeof loginOTPLayout>> {
  readonly title = 'XÁC THỰC OTP'

  constructor() {
    super(loginOTPLayout)
    // Registers this view with the controller, which can then refer to it.
    LoginController.setOTPView(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.code.onGetCode = () => void this.getOTPClicked()
    ui.code.onReturn = () => void this.loginOTPClicked()
    ui.confirm.onPress = () => void this.loginOTPClicked()
    ui.back.onPress = () => this.backClicked()
    // Leaves Telegram as the only channel in this edition.
    if (Config.isAlternateEdition()) ui.code.fixChannel(OTPType.TELEGRAM)
  }

  /**
   * A code left from an earlier attempt must not be sent with a new sign-in.
   */
  protected override onEnable() {
    this.ui.code.clearCode()
  }

  /**
   * The wait on the button begins before the request, so it also runs when the answer is an error.
   * ForgotPassView starts its wait only after a success.
   */
  private async getOTPClicked() {
    const { code } = this.ui
    code.begin()
    const answer = await GetLoginOTPCommand.execute(code.channel)
    if (answer.ok) PopupController.showMessage(answer.message || 'Lấy OTP thành công')
    else PopupController.showMessageError(answer.message, answer.code)
  }

  /**
   * An empty code stops at the check. Without an answer the panel stays open for another try.
   * After a success it is hidden first, and then the received sign-in is passed on to enter.
   */
  private async loginOTPClicked() {
    const { code, channel } = this.ui.code
    const answer = await submit({
      checks: [[code, 'Vui lòng nhập mã OTP']],
      send: () => LoginOTPCommand.execute(code, channel),
    })
    if (!answer) return
    this.show(false)
    enter(receiveSignIn(answer.data, true))
  }
}

/*
 * Collects the account, a one-time code, a new password and a captcha, and sends them to set the
 * password. The chosen channel decides the path: for SMS the code is requested here and checked by
 * ForgotPasswordCommand, while for other channels the bot is opened and ResetPasswordCommand is
 * used. Both steps take the account from the same getter, so they apply the same checks to it.
 */
import { Config } from '#core/config'
import { OTPType } from '#core/config/otp'
import { type ForgotPassPanel, LoginController } from '#core/controllers/LoginController'
import { passes, submit } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'
import { openCodeBot } from '#core/session/codes'
import { fullNumber } from '../kit/numbers'
import { ForgotPasswordCommand, GetOTPForgotPasswordCommand, ResetPasswordCommand } from './forgotPassCommands'
import { forgotPassLayout } from './forgotPassLayout'
import { LoginPanelView } from './LoginPanelView'

/** Sets a new password for a player who has forgotten the old one. A one-time code confirms that it is his account. */
export class ForgotPassView extends LoginPanelView<ReturnType<typeof forgotPassLayout>> implements ForgotPassPanel {
  readonly title = 'QUÊN MẬT KHẨU'

  constructor() {
    super(forgotPassLayout)
    // Gives the controller a reference to this panel, through which it can call
    // activeTimeOTPButton.
    LoginController.setForgotPassView(this)
  }

  /**
   * Starts the wait on the code button. getOTPClicked does not call it directly; it calls
   * LoginController.setTimeOut() once the request has succeeded.
   */
  activeTimeOTPButton() {
    this.ui.code.begin()
  }

  protected override onLoad() {
    const { ui } = this
    ui.code.onGetCode = () => void this.getOTPClicked()
    ui.captcha.onReturn = () => void this.changePasswordClicked()
    ui.confirm.onPress = () => void this.changePasswordClicked()
    ui.back.onPress = () => this.backClicked()
    // TELE_SAFE is not SMS, so this edition takes the bot and ResetPasswordCommand branches below.
    if (Config.isAlternateEdition()) ui.code.fixChannel(OTPType.TELE_SAFE)
  }

  /**
   * Removes what was typed earlier, including both passwords, and asks for a new captcha. The area
   * keeps its choice.
   */
  protected override onEnable() {
    const { ui } = this
    for (const box of [ui.username, ui.phone, ui.password, ui.rePassword]) box.text = ''
    ui.code.clearCode()
    void ui.captcha.refresh()
  }

  /** The account in the form, with checks that both the code and the new password need. */
  private get account() {
    const { ui } = this
    const name = ui.username.text.trim()
    const phone = ui.phone.text.trim()
    const missingPhone = Config.isAlternateEdition() ? 'Vui lòng nhập tài khoản App OTP' : 'Vui lòng nhập số điện thoại'
    return {
      name,
      phone,
      full: { UserName: name, PhoneNumber: fullNumber(ui.area.value, phone) },
      checks: [
        [name, 'Vui lòng nhập tên tài khoản'],
        [phone, missingPhone],
      ] as const,
    }
  }

  /**
   * Needs the name and the phone, but not yet the password or the captcha. Only SMS sends a
   * request. A failed answer shows its error and leaves the wait on the button unstarted.
   */
  private async getOTPClicked() {
    const { account } = this
    if (!passes(account.checks)) return
    const { channel } = this.ui.code
    if (channel !== OTPType.SMS) return openCodeBot()
    const answer = await PopupController.busyWhile(GetOTPForgotPasswordCommand.execute(account.full, channel))
    if (!answer.ok) return PopupController.showMessageError(answer.message, answer.code)
    LoginController.setTimeOut()
    PopupController.showMessage(answer.message || 'Lấy OTP thành công')
  }

  /**
   * The values are read before submit, so the checks and the request use the same ones. The
   * password is not trimmed, unlike the name and phone, so spaces in it count. The two passwords
   * are compared exactly, and the check receives the result as true or false. ResetPasswordCommand
   * gets the phone as typed, without the area code. After a success the message is shown and the
   * form is left.
   */
  private async changePasswordClicked() {
    const { ui, account } = this
    const { code, channel } = ui.code
    const password = ui.password.text
    const { PrivateKey, Captcha } = ui.captcha.answer
    const answer = await submit<unknown>({
      checks: [
        ...account.checks,
        [code, 'Vui lòng nhập mã OTP'],
        [password, 'Vui lòng nhập mật khẩu'],
        [ui.rePassword.text === password, 'Nhập lại mật khẩu không khớp'],
        ui.captcha.check('Vui lòng nhập mã xác nhận'),
      ],
      captcha: ui.captcha,
      // The code must go to the service that has created it.
      send: () =>
        channel === OTPType.SMS
          ? ForgotPasswordCommand.execute(account.full, {
              Otp: code,
              OtpType: channel,
              Password: password,
              PrivateKey,
              Captcha,
            })
          : ResetPasswordCommand.execute({
              user_name: account.name,
              phone: account.phone,
              password,
              password_confirmation: password,
              otp: code,
              cid: PrivateKey,
              cp: Captcha,
            }),
    })
    if (!answer) return
    PopupController.showMessage(answer.message)
    this.backClicked()
  }
}

import type { SignIn } from '#core/account'
import { Config } from '#core/config'
import { NetConfig } from '#core/config/net'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController, LoginError } from '#core/controllers/LoginController'
import { passes } from '#core/kit/form'
import type { Answer, Refusal } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { GetAccountInfoCommand } from '#core/session/commands'
import { LoginCommand } from '#core/session/LoginCommand'
import { isRemembering, recall, setRemembering } from '#core/session/remembered'
import { receiveSignIn } from '#core/session/signIn'
import { Tool } from '#core/tool'
import { device } from '#engine/device'
import { enter } from './entry'
import { FacebookController } from './FacebookController'
import { LoginPanelView } from './LoginPanelView'
import { endLanding } from './landing'
import { loginLayout } from './layout'

/** The country decides the number to which the one-time code is sent. */
const countryCodes = { Taiwan: NetConfig.TAIWAN, Japan: NetConfig.JAPAN, Korea: NetConfig.KOREA }

/** Signs in with name, password and captcha. It also has buttons that open the other panels. */
export class PasswordPanel extends LoginPanelView<ReturnType<typeof loginLayout>> {
  readonly title = 'ĐĂNG NHẬP'

  constructor() {
    super(loginLayout)
    LoginController.setLoginView(this)
  }

  protected override onLoad() {
    if ([null, 'null'].includes(Tool.getItem('@rememberPassword'))) Tool.setItem('@rememberPassword', true)
    const { ui } = this
    ui.login.onPress = () => void this.callLogin()
    ui.password.onReturn = () => void this.callLogin()
    ui.captcha.onReturn = () => void this.callLogin()
    ui.showPassword.onPress = () => {
      ui.password.password = !ui.password.password
    }
    ui.remember.checked = isRemembering()
    ui.remember.onChange = setRemembering
    ui.register.onPress = () => this.registerClicked()
    ui.forgot.onPress = () => this.forgotPassClicked()
    ui.facebook.node.active = device.facebook !== null || NetConfig.FB_LOGIN_URL !== ''
    ui.facebook.onPress = () => void this.loginFacebookClicked()
    ui.country.onChange = country => device.storage.set('CountryCode', countryCodes[country])
    ui.country.onChange(ui.country.value)
    void this.fillRemembered()
  }

  protected override onEnable() {
    void this.ui.captcha.refresh()
  }

  private async fillRemembered() {
    const known = await this.whileAlive(recall())
    const { username, password } = this.ui
    // The player has typed something in the meantime: it is not overwritten.
    if (!known || username.text || password.text) return
    username.text = known.name
    if (known.password) password.remember(known.password)
  }

  private registerClicked() {
    LoginController.showRegister(true)
    LoginController.showLogin(false)
  }

  /** The support gives players a new password. If there is no support address, the panel for it opens. */
  private forgotPassClicked() {
    const support = LobbyController.getConfigServer()?.telegram_cskh
    if (support) Config.openLink(support)
    else LoginController.showForgotPass(true)
  }

  private get captchaCheck() {
    return this.ui.captcha.check('Vui lòng nhập mã captcha')
  }

  private async loginFacebookClicked() {
    if (device.facebook) {
      if (!passes([this.captchaCheck])) return
      const answer = await PopupController.busyWhile(FacebookController.loginFacebookMobile(this.ui.captcha.answer))
      if (answer) await this.received(answer)
      return
    }
    const back = encodeURIComponent(device.page.address ?? '')
    device.page.replace(`${NetConfig.FB_LOGIN_URL}?refer=${back}`)
  }

  private async callLogin() {
    if (PopupController.isBusy) return
    const { ui } = this
    const name = ui.username.text.trim()
    const password = ui.password.text
    const complete = passes([
      [name, 'Vui lòng nhập tên đăng nhập'],
      [password, 'Vui lòng nhập mật khẩu'],
      this.captchaCheck,
    ])
    if (!complete) return

    endLanding()
    LoginController.setUsername(name)
    LoginController.setPassword(password)
    await this.received(await PopupController.busyWhile(LoginCommand.execute(name, password, ui.captcha.answer)))
  }

  private async received(answer: Answer<SignIn>) {
    if (!answer.ok) return this.refused(answer)
    const next = receiveSignIn(answer.data)
    if (next !== 'none') return enter(next)
    // The popup stays open until the account is loaded. If that fails, the player is not signed in halfway.
    const account = await PopupController.busyWhile(GetAccountInfoCommand.execute())
    if (account.ok) enter(receiveSignIn(account.data))
    else this.refused(account)
  }

  private refused({ code, message }: Refusal) {
    if (code === LoginError.REQUIRE_OTP) return LoginController.showOTP(true)
    PopupController.showMessageError(message, code)
    // The captcha cannot be used again after a refusal.
    if (this.alive) void this.ui.captcha.refresh()
  }
}

import { Config } from '#core/config'
import { NetConfig } from '#core/config/net'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController, LoginError } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { GetAccountInfoCommand } from '#core/session/commands'
import { LoginCommand } from '#core/session/LoginCommand'
import { recall, remember } from '#core/session/remembered'
import { receiveSignIn } from '#core/session/signIn'
import { Tool } from '#core/tool'
import { device } from '#engine/device'
import { LoginPanelView } from './LoginPanelView'
import { loginLayout } from './layout'

/** Codes of the countries that a player may come from; the one-time code goes there. */
const countryCodes = { Taiwan: NetConfig.TAIWAN, Japan: NetConfig.JAPAN, Korea: NetConfig.KOREA }

/** Sign-in with name, password and captcha, and the ways to the other panels. */
export class PasswordPanel extends LoginPanelView {
  readonly title = 'ĐĂNG NHẬP'

  constructor(private readonly ui = loginLayout()) {
    super(ui)
  }

  protected override onLoad() {
    LoginController.setLoginView(this)
    if ([null, 'null'].includes(Tool.getItem('@rememberPassword'))) Tool.setItem('@rememberPassword', true)
    const { ui } = this
    ui.login.onPress = () => void this.callLogin()
    ui.password.onReturn = () => void this.callLogin()
    ui.captcha.onReturn = () => void this.callLogin()
    ui.showPassword.onPress = () => {
      ui.password.password = !ui.password.password
    }
    ui.register.onPress = () => this.registerClicked()
    ui.forgot.onPress = () => this.forgotPassClicked()
    ui.facebook.node.active = NetConfig.FB_LOGIN_URL !== ''
    ui.facebook.onPress = () => this.loginFacebookClicked()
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
    // What the player typed meanwhile wins.
    if (!known || username.text || password.text) return
    username.text = known.name
    password.text = known.password ?? ''
  }

  private registerClicked() {
    LoginController.showLogin(false)
    LoginController.showRegister(true)
  }

  private forgotPassClicked() {
    const support = LobbyController.getConfigServer()?.telegram_cskh
    if (support) Config.openLink(support)
    else PopupController.showMessage('Tính năng đang bảo trì!')
  }

  private loginFacebookClicked() {
    const back = encodeURIComponent(device.page.address ?? '')
    device.page.replace(`${NetConfig.FB_LOGIN_URL}?refer=${back}`)
  }

  private async callLogin() {
    const { ui } = this
    const name = ui.username.text.trim()
    const password = ui.password.text
    const missing = [
      [name, 'Vui lòng nhập tên đăng nhập'],
      [password, 'Vui lòng nhập mật khẩu'],
      [ui.captcha.text, 'Vui lòng nhập mã captcha'],
    ].find(([value]) => !value)
    if (missing) return PopupController.showMessageError(missing[1]!)

    Tool.setItem('@isLanding', false)
    LoginController.setUsername(name)
    LoginController.setPassword(password)
    const answer = await PopupController.busyWhile(LoginCommand.execute(name, password, ui.captcha.answer))
    if (!answer.ok) return this.refused(answer.code, answer.message)

    if (ui.remember.checked) void remember({ name, password })
    const next = receiveSignIn(answer.data)
    if (next === 'display-name') return LoginController.showNickname(true)
    if (next === 'one-time-code') return LoginController.showOTP(true)
    await this.finish()
  }

  private refused(code: number, message: string) {
    if (code === LoginError.REQUIRE_OTP) return LoginController.showOTP(true)
    PopupController.showMessageError(message, code)
    // The captcha is spent, whatever the reason was.
    if (this.alive) void this.ui.captcha.refresh()
  }

  /** The popup stays until the account is read, so that a failure leaves nobody half signed in. */
  private async finish() {
    const answer = await PopupController.busyWhile(GetAccountInfoCommand.execute())
    if (!answer.ok) {
      PopupController.showMessageError(answer.message, answer.code)
      if (this.alive) void this.ui.captcha.refresh()
      return
    }
    if (receiveSignIn(answer.data) !== 'none') return
    LobbyController.loginSuccess()
    LobbyController.destroyLoginView()
  }
}

import { DDNA } from '#core/analytics'
import { LoginController, LoginType } from '#core/controllers/LoginController'
import { submit } from '#core/kit/form'
import { receiveSignIn } from '#core/session/signIn'
import { Windows } from '#core/windows/Windows'
import { announce } from '#engine/announce'
import { stopTweens, tween } from '#engine/tween'
import { RegisterCommand } from './commands'
import { enter } from './entry'
import { LoginPanelView } from './LoginPanelView'
import { endLanding, preparedRegistration } from './landing'
import { registerLayout } from './registerLayout'

/** Seconds for which a hint is shown. */
const readingTime = 5

/** Creates an account and signs the player in. */
export class RegisterView extends LoginPanelView<ReturnType<typeof registerLayout>> {
  readonly title = 'ĐĂNG KÝ'
  /** True when another page of this site has prepared the registration. */
  private isLanding = false

  constructor() {
    super(registerLayout)
    LoginController.setRegisterView(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.create.onPress = () => void this.createAccountClicked()
    ui.captcha.onReturn = () => void this.createAccountClicked()
    ui.back.onPress = () => this.backClicked()
    ui.policy.onPress = () => Windows.show('policy')
    ui.showPassword.onPress = () => {
      for (const box of [ui.password, ui.rePassword]) box.password = !box.password
    }
    ui.helpUsername.onPress = () => this.explain('Tên đăng nhập có từ 4 đến 20 chữ cái không dấu hoặc chữ số.')
    ui.helpPassword.onPress = () => this.explain('Mật khẩu có ít nhất 6 ký tự. Đừng dùng lại mật khẩu của trang khác.')
  }

  private explain(text: string) {
    const { hint, bubble } = this.ui
    hint.text = text
    announce(text)
    stopTweens(bubble)
    bubble.opacity = 0
    tween(bubble).to({ opacity: 255 }, 0.15).wait(readingTime).to({ opacity: 0 }, 0.2)
  }

  protected override onEnable() {
    const { ui } = this
    for (const box of [ui.username, ui.accountName, ui.password, ui.rePassword, ui.refAgency]) box.text = ''
    this.takeLanding()
    void ui.captcha.refresh()
  }

  private takeLanding() {
    const prepared = preparedRegistration()
    this.isLanding = prepared !== null
    if (!prepared) return
    const { ui } = this
    ui.username.text = prepared.username
    ui.password.text = prepared.password
    ui.rePassword.text = prepared.rePassword
  }

  private async createAccountClicked() {
    const { ui } = this
    const name = ui.username.text.trim()
    const password = ui.password.text
    const referral = ui.refAgency.text.trim()
    const nickname = ui.accountName.text.trim()
    const answer = await submit({
      checks: [
        [name, 'Vui lòng nhập tên đăng nhập'],
        [password, 'Vui lòng nhập mật khẩu'],
        [ui.rePassword.text === password, 'Nhập lại mật khẩu không khớp'],
        [!referral || referral.length === 10, 'Mã giới thiệu phải có 10 ký tự!'],
        [nickname, 'Vui lòng nhập tên hiển thị'],
        ui.captcha.check('Vui lòng nhập mã captcha'),
      ],
      captcha: ui.captcha,
      send: () => {
        endLanding()
        const agency = referral ? { RefAgency: referral } : {}
        const registration = { UserName: name, Password: password, NickName: nickname, ...ui.captcha.answer, ...agency }
        return RegisterCommand.execute(registration, this.isLanding)
      },
    })
    if (!answer) return
    LoginController.setLoginType(LoginType.Type1)
    LoginController.setUsername(name)
    LoginController.setPassword(password)
    enter(receiveSignIn(answer.data))
    DDNA.updateAccountName()
  }
}

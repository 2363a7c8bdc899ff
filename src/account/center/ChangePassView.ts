/*
 * Lets a signed-in player replace the password. The button and the return key in the captcha field
 * both start the same request. Once it succeeds, the session's password and the remembered login
 * are renewed, and then the server's message appears.
 */
import { LoginController } from '#core/controllers/LoginController'
import { submit } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'
import { renewRemembered } from '#core/session/remembered'
import { Component } from '#engine/component'
import { changePassLayout } from './changePassLayout'
import { ChangePasswordCommand } from './commands'

export class ChangePassView extends Component {
  constructor(private readonly ui = changePassLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.confirm.onPress = () => void this.changePasswordClicked()
    ui.captcha.onReturn = () => void this.changePasswordClicked()
  }

  /**
   * Runs at each showing of the page, so a returning player gets a new captcha.
   */
  protected override onEnable() {
    void this.ui.captcha.refresh()
  }

  private async changePasswordClicked() {
    const { oldPass, newPass, rePassword, captcha } = this.ui
    // Read once, before the wait: the password that was sent is also the one stored below, even if
    // the player edits the field meanwhile.
    const password = newPass.text
    const answer = await submit({
      checks: [
        [oldPass.text, 'Vui lòng nhập mật khẩu cũ'],
        [password, 'Vui lòng nhập mật khẩu mới'],
        [rePassword.text, 'Vui lòng nhập lại mật khẩu mới'],
        [rePassword.text === password, 'Nhập lại mật khẩu không khớp'],
        captcha.check('Vui lòng nhập mã xác nhận'),
      ],
      send: () => ChangePasswordCommand.execute({ OldPass: oldPass.text, NewPass: password, ...captcha.answer }),
      captcha,
    })
    if (!answer) return
    LoginController.setPassword(password)
    // Stored before the message appears, because the player may reload the page as soon as he reads it.
    await renewRemembered(LoginController.getUsername(), password)
    PopupController.showMessage(answer.message)
    // The page may have been closed during the waits above.
    if (this.alive) void captcha.refresh()
  }
}

/*
 * Shows a form in which the player sets a user name and a password, confirmed by a one-time code.
 * The fields and their checks come from `credentials`, and this view adds the code field and the
 * request. After success the new values are remembered, and `onDone` tells the owner to show its
 * own panel again.
 */
import { submit } from '#core/kit/form'
import { mainButton } from '#core/kit/formGrid'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { PopupController } from '#core/popups/PopupController'
import { askForCode, onlyCodeChannel } from '#core/session/codes'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { backButton } from '../../kit/formButtons'
import { formWidth, type Subject, subjectPage } from '../../kit/subjectPage'
import { ChangeFBInfoCommand } from '../commands'
import { acceptCredentials, credentialBoxes, credentialChecks } from '../credentials'

const form = 'update-username'

function updateUsernameLayout() {
  const boxes = credentialBoxes(form, formWidth)
  const otp = new OtpField({
    form,
    width: formWidth,
    channels: [otpChannels.app, otpChannels.sms],
    cooldownKey: '@TimeGetOTPUpdateUsername',
  })
  const back = backButton()
  const confirm = mainButton({ text: 'CẬP NHẬT', grow: 1 })
  const subject: Subject = {
    full: true,
    icon: 'icon-identification-card',
    title: 'Tên đăng nhập',
    note: 'Đặt tên đăng nhập và mật khẩu để vào được cả khi không có Facebook.',
  }
  const node = subjectPage(subject, [
    boxes.username,
    boxes.newPass,
    boxes.rePassword,
    otp,
    row({ width: formWidth, gap: 16 }, [back, confirm]),
  ])
  return { node, ...boxes, otp, back, confirm }
}

/** Players who signed in with Facebook choose a user name and a password here. A one-time code confirms it. */
export class UpdateUsernameView extends Component {
  onDone: () => void = () => {}

  constructor(private readonly ui = updateUsernameLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.otp.onGetCode = () => this.getOTPClicked()
    // Return in the code field does the same as the confirm button.
    ui.otp.onReturn = () => void this.updateFBInfoClicked()
    ui.confirm.onPress = () => void this.updateFBInfoClicked()
    ui.back.onPress = () => this.onDone()
  }

  /**
   * The channel is chosen again at each opening, because the player's ways of receiving a code can
   * change while the form is hidden.
   */
  protected override onEnable() {
    this.ui.otp.fixChannel(onlyCodeChannel())
  }

  private getOTPClicked() {
    askForCode(this.ui.otp)
  }

  private async updateFBInfoClicked() {
    const { ui } = this
    // The values are copied before the request, so `acceptCredentials` later stores exactly what
    // the portal accepted, even if the player has edited the fields since.
    const [UserName, Password, Otp] = [ui.username.text.trim(), ui.newPass.text, ui.otp.code]
    // The code is checked last. With the name 'yen88', two equal passwords and no code, the player
    // is asked for the code and nothing is sent.
    const answer = await submit({
      checks: [...credentialChecks(ui), [Otp, 'Vui lòng nhập mã OTP']],
      send: () => ChangeFBInfoCommand.execute({ UserName, Password, Otp }),
    })
    if (!answer) return
    PopupController.showMessage(answer.message)
    // This happens even if the form was closed during the request, because the portal has already
    // made the change. Only `onDone` needs a living form.
    acceptCredentials(UserName, Password)
    if (this.alive) this.onDone()
  }
}

import { OTPType } from '#core/config/otp'
import { type DulmOffCheckData, LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { passes, submit } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'
import { onlyCodeChannel, requestCode } from '#core/session/codes'
import { Windows } from '#core/windows/Windows'
import { Component } from '#engine/component'
import { UpdateAccountCommand } from './commands'
import { checkCutOff } from './cutOff'
import { moveChecks } from './moveChecks'
import { updateAccountLayout } from './updateAccountLayout'

/** Here the player chooses his names for the new site, and a password if he needs a new one. */
export class UpdateAccountView extends Component {
  private dataCheck: DulmOffCheckData | null = null

  constructor(private readonly ui = updateAccountLayout()) {
    super()
    ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.window.onClosed = () => Windows.close('update-account')
    ui.otp.onGetCode = () => void this.getOTPClicked()
    ui.otp.onReturn = () => void this.updateAccountClick()
    ui.repassword.onReturn = () => void this.updateAccountClick()
    ui.update.onPress = () => void this.updateAccountClick()
  }

  protected override onEnable() {
    if (LoginController.checkLogin()) void this.showFields()
    else this.ui.window.close()
  }

  /** Which fields are shown depends on the answer to `checkCutOff`. If there is none yet, it is requested first. */
  private async showFields() {
    const { ui } = this
    const data =
      LobbyController.getDulmOffCheckData() ?? (await this.whileAlive(PopupController.busyWhile(checkCutOff())))
    if (!data) return ui.window.close()
    this.dataCheck = data
    ui.passwords.active = data.UserType === 1
    ui.otp.node.active = data.OtpNeed
    const hasPhone = !!LoginController.getLoginResponse()?.PhoneNumber
    ui.otp.fixChannel(onlyCodeChannel() ?? (hasPhone ? null : OTPType.TELE_SAFE))
  }

  private async getOTPClicked() {
    const { otp, username } = this.ui
    if (!passes([[username.text, 'Vui lòng nhập tên tài khoản']])) return
    otp.begin()
    if (!(await requestCode(otp.channel)) && this.alive) otp.offerAgain()
  }

  private async updateAccountClick() {
    const { dataCheck, ui } = this
    if (!dataCheck) return
    const form = {
      UserName: ui.username.text,
      NickName: ui.nickname.text,
      Otp: dataCheck.OtpNeed ? ui.otp.code : '',
      Password: dataCheck.UserType === 1 ? ui.password.text : '',
    }
    const answer = await submit({
      checks: moveChecks(form, ui.repassword.text, dataCheck),
      send: () => UpdateAccountCommand.execute(form),
    })
    if (!answer) return
    PopupController.showMessage(answer.message)
    LobbyController.setDulmOffCheckData(null)
    LobbyController.refreshAccountInfo()
    if (this.alive) ui.window.close()
  }
}

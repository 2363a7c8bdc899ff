/*
 * Takes the player through linking a phone number or removing it, one step of phoneLayout at a
 * time. Linking goes from 'number' to 'code', and removal from 'linked' to 'removal'. The number
 * typed in the first step is kept in a field, because the later request carries only the code.
 * When the panel is enabled, it picks the step from the account data, so a half-finished
 * registration continues at the code.
 */
import { DDNA } from '#core/analytics'
import { Config } from '#core/config'
import { OTPType } from '#core/config/otp'
import { LoginController } from '#core/controllers/LoginController'
import { submit } from '#core/kit/form'
import { askForCode, openCodeBot } from '#core/session/codes'
import { Component } from '#engine/component'
import { fullNumber, maskedNumber } from '../../kit/numbers'
import { showOnly } from '../../kit/showOnly'
import { finishSecurityChange, linkedPhone } from '../account'
import { DeletePhoneCommand, RegisterPhoneCommand, UpdatePhoneCommand } from '../commands'
import { phoneLayout } from './phoneLayout'

/**
 * Message for an empty number, which is trimmed before the check, so spaces alone also count as
 * empty.
 */
const noNumber = 'Vui lòng nhập số điện thoại'
/** In the alternate edition, the server checks whether a code is missing. */
const codeCheck = (code: string) => [code || Config.isAlternateEdition(), 'Vui lòng nhập mã OTP'] as const

/** Links a phone number to the account, or removes it. */
export class PhonePanel extends Component {
  /** The number for which a code was requested. */
  private asked = ''

  constructor(private readonly ui = phoneLayout()) {
    super()
    ui.node.attach(this)
  }

  /**
   * Return in a field does the same as the main button of its step. The back buttons only switch
   * the step and send nothing.
   */
  protected override onLoad() {
    const { steps, number, code, linked, removal } = this.ui
    number.register.onPress = () => void this.registerNumber()
    number.phone.onReturn = () => void this.registerNumber()
    code.field.onGetCode = () => this.getOTPUpdatePhoneClicked()
    code.field.onReturn = () => void this.updatePhoneNumberClicked()
    code.confirm.onPress = () => void this.updatePhoneNumberClicked()
    code.back.onPress = () => showOnly(steps, 'number')
    linked.remove.onPress = () => showOnly(steps, 'removal')
    removal.field.onGetCode = () => this.getOTPDeletePhoneClicked()
    removal.field.onReturn = () => void this.confirmDeletePhoneClicked()
    removal.confirm.onPress = () => void this.confirmDeletePhoneClicked()
    removal.back.onPress = () => showOnly(steps, 'linked')
  }

  /**
   * Chooses among three states. A linked number shows 'linked'. A number that the account has but
   * linkedPhone() does not return still waits for its code, so 'code' opens. With no number at all
   * the player starts at 'number'.
   */
  protected override onEnable() {
    const { ui } = this
    const account = LoginController.getLoginResponse()
    const linked = linkedPhone()
    ui.removal.field.fixChannel(account?.TeleID === 0 ? OTPType.SMS : null)
    if (linked) {
      // The overview of the linked number is masked, so 0912345678 appears as *******678. The
      // removal step shows it in full.
      ui.linked.number.text = maskedNumber(linked)
      ui.removal.number.text = linked
      showOnly(ui.steps, 'linked')
    } else if (account?.PhoneNumber) this.askForCode(account.PhoneNumber)
    else showOnly(ui.steps, 'number')
  }

  private async registerNumber() {
    const phone = this.ui.number.phone.text.trim()
    const answer = await submit({
      checks: [[phone, noNumber]],
      send: () => RegisterPhoneCommand.execute({ phone }),
    })
    // The panel may be destroyed while the request runs, so its nodes are touched only if it is
    // still alive.
    if (answer && this.alive) this.askForCode(phone)
  }

  /**
   * Despite its name, this requests no code: it remembers the number and opens the code step. The
   * imported askForCode, called without "this", handles the request. With area 84, the number
   * 0912345678 is shown as 84912345678, but it is kept in "asked" as typed.
   */
  private askForCode(phone: string) {
    const { ui } = this
    this.asked = phone
    ui.code.askedNumber.text = fullNumber(ui.number.area.value, phone)
    showOnly(ui.steps, 'code')
  }

  /** The bot sends its codes itself, so only the bot is opened. */
  private getOTPUpdatePhoneClicked() {
    const { field } = this.ui.code
    if (field.channel !== OTPType.SMS) return openCodeBot()
    askForCode(field)
  }

  private async updatePhoneNumberClicked() {
    // Read before the request, so the number stored afterwards is the one that was current when
    // the player confirmed.
    const PhoneNumber = this.asked
    const otp = this.ui.code.field.code
    const answer = await submit({ checks: [codeCheck(otp)], send: () => UpdatePhoneCommand.execute({ otp }) })
    if (!answer) return
    finishSecurityChange(this, { PhoneNumber, IsFirstUseOtp: 1 }, answer.message)
    DDNA.updatePhoneNumber(PhoneNumber)
  }

  private getOTPDeletePhoneClicked() {
    askForCode(this.ui.removal.field)
  }

  /**
   * The alternate edition sends an empty object, and its check passes without a code. Otherwise
   * the code goes out with the channel as a number. After an answer, PhoneNumber becomes null in
   * the account data, while analytics receives the text 'null'.
   */
  private async confirmDeletePhoneClicked() {
    const { code, channel } = this.ui.removal.field
    const answer = await submit({
      checks: [codeCheck(code)],
      send: () =>
        DeletePhoneCommand.execute(Config.isAlternateEdition() ? {} : { Otp: code, OtpType: Number(channel) }),
    })
    if (!answer) return
    finishSecurityChange(this, { PhoneNumber: null, IsFirstUseOtp: 0 }, answer.message)
    DDNA.updatePhoneNumber('null')
  }
}

/*
 * Lets the player turn the one-time code at sign-in on or off. The layout builds two groups, 'off'
 * and 'on', and the panel shows the one that matches the account returned by LoginController.
 * Turning the feature on needs a phone number and a chosen channel but no code, while turning it
 * off needs a code from the field. Both ways send UpdateAuthenTypeCommand through submit and,
 * after an answer, end in the same finish step.
 */
import { DDNA } from '#core/analytics'
import { OTPType } from '#core/config/otp'
import { LoginController } from '#core/controllers/LoginController'
import { submit } from '#core/kit/form'
import { mainButton } from '#core/kit/formGrid'
import { OtpField, otpChannels } from '#core/kit/OtpField'
import { askForCode } from '#core/session/codes'
import { Component } from '#engine/component'
import { dropdown } from '#engine/widgets/dropdown'
import { text } from '#engine/widgets/label'
import { showOnly } from '../../kit/showOnly'
import { formGroup, formWidth, type Subject, statusLine, subjectPage } from '../../kit/subjectPage'
import { finishSecurityChange } from '../account'
import { UpdateAuthenTypeCommand } from '../commands'
import { panelHeight } from './panelHeight'

/**
 * Shared by the dropdown for switching on and the code field for switching off, so both offer the
 * same channels.
 */
const channels = [otpChannels.bot, otpChannels.sms]

function loginCodeLayout() {
  const channel = dropdown({ caption: 'Nhận mã qua', options: channels, field: true, width: 240 })
  const activate = mainButton({ text: 'BẬT ĐĂNG NHẬP OTP', width: formWidth })
  // The code fields of phoneLayout use this same cooldownKey. Keep the strings equal if one of
  // them changes.
  const field = new OtpField({ width: formWidth, channels, cooldownKey: '@TimeGetOTPSecurity' })
  const deactivate = mainButton({ kind: 'red', text: 'TẮT ĐĂNG NHẬP OTP', width: formWidth })
  // The keys are the names that onEnable passes to showOnly. formGroup creates each group
  // inactive, so nothing of the form shows until then.
  const groups = {
    off: formGroup([
      statusLine('Đăng nhập OTP đang tắt', false).node,
      text('Chọn cách nhận mã khi đăng nhập:'),
      channel,
      activate,
    ]),
    on: formGroup([statusLine('Đăng nhập OTP đang bật', true).node, text('Nhập mã OTP để tắt.'), field, deactivate]),
  }
  const subject: Subject = {
    icon: 'icon-shield',
    title: 'Đăng nhập OTP',
    note: 'Mỗi lần đăng nhập cần thêm một mã OTP: biết mật khẩu thôi thì chưa vào được.',
    height: panelHeight,
  }
  return { node: subjectPage(subject, Object.values(groups)), groups, channel, activate, field, deactivate }
}

/** Switches on or off that the player needs a one-time code to sign in. */
export class LoginCodePanel extends Component {
  /** Called when the player has no phone number yet, because codes need one. */
  onPhoneMissing: () => void = () => {}

  constructor(private readonly ui = loginCodeLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.activate.onPress = () => void this.activateClicked()
    ui.field.onGetCode = () => this.getOTPDeActiveLoginSecurityClicked()
    ui.field.onReturn = () => void this.confirmDeActiveClicked()
    ui.deactivate.onPress = () => void this.confirmDeActiveClicked()
  }

  /**
   * Reads the account again, because the phone, bot or sign-in setting may have changed since the
   * panel was last shown. Only a TeleID of exactly 0 counts as having no bot: the code field is
   * then fixed to SMS, and otherwise null leaves the channel open.
   */
  protected override onEnable() {
    const account = LoginController.getLoginResponse()
    const hasBot = account?.TeleID !== 0
    this.ui.field.fixChannel(hasBot ? null : OTPType.SMS)
    // The first choice must be a way that works for this player.
    this.ui.channel.value = hasBot ? OTPType.TELEGRAM : OTPType.SMS
    // An AuthenType of 1 shows 'on'. 0, or no account at all, shows 'off'.
    showOnly(this.ui.groups, (account?.AuthenType ?? 0) > 0 ? 'on' : 'off')
  }

  /**
   * Without a phone number nothing is sent and onPhoneMissing takes over, which SecurityView uses
   * to open the phone part.
   */
  private async activateClicked() {
    if (!LoginController.getLoginResponse()?.PhoneNumber) return this.onPhoneMissing()
    // The dropdown value is converted because the command takes the channel as a number.
    const AuthenTypeV2 = Number(this.ui.channel.value)
    const answer = await submit({
      checks: [],
      send: () => UpdateAuthenTypeCommand.execute({ AuthenType: 1, AuthenTypeV2 }),
    })
    if (answer) this.finish(1, answer.message)
  }

  private getOTPDeActiveLoginSecurityClicked() {
    askForCode(this.ui.field)
  }

  /**
   * Code and channel are read once, before the request, so edits made while it runs do not change
   * what is sent. An empty code stops at the check with its message. The channel goes out twice,
   * as AuthenTypeV2 and as OtpType.
   */
  private async confirmDeActiveClicked() {
    const { code: Otp, channel } = this.ui.field
    const OtpType = Number(channel)
    const answer = await submit({
      checks: [[Otp, 'Vui lòng nhập mã OTP']],
      send: () => UpdateAuthenTypeCommand.execute({ AuthenType: 0, AuthenTypeV2: OtpType, Otp, OtpType }),
    })
    if (answer) this.finish(0, answer.message)
  }

  /**
   * Reached only after submit has returned an answer, so the account data and the analytics keep
   * the old state when a request fails.
   */
  private finish(AuthenType: 0 | 1, message: string) {
    finishSecurityChange(this, { AuthenType }, message)
    DDNA.updateAuthenType(AuthenType)
  }
}

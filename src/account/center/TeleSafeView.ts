/*
 * Links the player's account to an app for one-time codes and removes that link again. Three
 * groups of controls take turns: 'unlinked' with the form for linking, 'linked' with the masked
 * account, and 'confirm', which asks for a code before the link is removed. Both requests end in
 * finish, which updates the local account data and then picks the group from it.
 */
import { DDNA } from '#core/analytics'
import { Config } from '#core/config'
import { AccountController } from '#core/controllers/AccountController'
import { LobbyController } from '#core/controllers/LobbyController'
import { passes, submit } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'
import { askForCode, requestCode } from '#core/session/codes'
import { thisDevice } from '#core/session/thisDevice'
import { Component } from '#engine/component'
import { maskedNumber } from '../kit/numbers'
import { showOnly } from '../kit/showOnly'
import { appAccount, appAccountField, changeAccount } from './account'
import { OtpSafeDisLinkAccountCommand, OtpSafeLinkAccountCommand } from './commands'
import { teleSafeLayout } from './teleSafeLayout'

const noAccount = 'Vui lòng nhập tài khoản App OTP'
const noCode = 'Vui lòng nhập mã OTP'

/** Links the account to the app for one-time codes, or removes the link. */
export class TeleSafeView extends Component {
  constructor(private readonly ui = teleSafeLayout()) {
    super()
    ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.help.onPress = () => LobbyController.createAppSafeHelpView()
    ui.linkCode.onGetCode = () => void this.getOTPClicked()
    ui.link.onPress = () => void this.updateTeleSafeClicked()
    ui.linkCode.onReturn = () => void this.updateTeleSafeClicked()
    // This only changes the visible group. The request to unlink is sent from 'confirm', after a
    // code has been entered.
    ui.unlink.onPress = () => showOnly(ui.groups, 'confirm')
    ui.back.onPress = () => showOnly(ui.groups, 'linked')
    ui.unlinkCode.onGetCode = () => this.getOTPDeleteTeleSafeClicked()
    ui.confirmUnlink.onPress = () => void this.confirmDeleteTeleSafeClicked()
    ui.unlinkCode.onReturn = () => void this.confirmDeleteTeleSafeClicked()
  }

  protected override onEnable() {
    this.showLink()
  }

  /**
   * The group follows from the account data: with a linked account its masked form is shown,
   * without one the form for linking.
   */
  private showLink() {
    const { ui } = this
    const account = appAccount()
    if (account) ui.linked.text = maskedNumber(account)
    showOnly(ui.groups, account ? 'linked' : 'unlinked')
  }

  private async getOTPClicked() {
    const { account, linkCode } = this.ui
    // The code is requested for the account typed here, so the field must be filled before the
    // waiting time begins.
    if (!passes([[account.text.trim(), noAccount]])) return
    linkCode.begin()
    // It was refused, probably because of a typing error. So the player can try again without waiting.
    if (!(await requestCode(linkCode.channel, account.text.trim())) && this.alive) linkCode.offerAgain()
  }

  private async updateTeleSafeClicked() {
    const { ui } = this
    // Trimmed first, so that an entry of spaces counts as missing. The same value is checked, sent
    // and later stored.
    const account = ui.account.text.trim()
    const Otp = ui.linkCode.code
    const answer = await submit({
      checks: [
        [account, noAccount],
        [Otp, noCode],
      ],
      send: () => OtpSafeLinkAccountCommand.execute({ ...linkedAccount(account), Otp }),
    })
    if (answer) this.finish(answer.message, account)
  }

  private getOTPDeleteTeleSafeClicked() {
    askForCode(this.ui.unlinkCode)
  }

  private async confirmDeleteTeleSafeClicked() {
    const Otp = this.ui.unlinkCode.code
    const answer = await submit({
      checks: [[Otp, noCode]],
      send: () => OtpSafeDisLinkAccountCommand.execute({ Otp }),
    })
    if (answer) this.finish(answer.message, null)
  }

  /**
   * Shared end of both requests: account is the newly linked one, or null after unlinking.
   */
  private finish(message: string, account: string | null) {
    PopupController.showMessage(message)
    // Must come before showLink, which reads the account data to choose the group.
    changeAccount({ [appAccountField()]: account })
    if (account) AccountController.setAppSafeSatus(false)
    for (const field of [this.ui.linkCode, this.ui.unlinkCode]) field.clearCode()
    // A hidden page is left alone, because onEnable calls showLink at its next showing.
    if (this.activeInTree) this.showLink()
    DDNA.updatePhoneSafeNo(account ?? 'null')
  }
}

/**
 * The editions name the same entry differently: the alternate one sends it as UserNameSafeNo
 * together with the device's data, the other one as PhoneNumber.
 */
const linkedAccount = (account: string) =>
  Config.isAlternateEdition() ? { UserNameSafeNo: account, ...thisDevice() } : { PhoneNumber: account }

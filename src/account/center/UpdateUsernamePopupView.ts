/*
 * Asks for a user name, a password and a captcha in a popup, and shows the reward for it where the
 * account has one. After the server accepts, the new credentials are taken over locally. The popup
 * then closes if the account already has a phone number or a linked app. Otherwise the form gives
 * way to a suggestion, whose button opens the account centre.
 */
import { NoteDepth } from '#core/config/layers'
import { AccountTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { CaptchaField } from '#core/kit/CaptchaField'
import { submit } from '#core/kit/form'
import { formGrid, mainButton } from '#core/kit/formGrid'
import { largeIcon } from '#core/kit/largeIcon'
import { popupWindow } from '#core/kit/PopupWindow'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { column, row } from '#engine/layout'
import { label, text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { showOnly } from '../kit/showOnly'
import { ChangeFBInfoPopupCommand } from './commands'
import { acceptCredentials, credentialBoxes, credentialChecks } from './credentials'

/**
 * Upper limit of the amount shown as reward.
 */
const largestReward = 1_000_000
const width = 640
const form = 'update-username-popup'

function popupLayout() {
  const boxes = credentialBoxes(form, width)
  const captcha = new CaptchaField({ form, width })
  const confirm = mainButton({ text: 'CẬP NHẬT', width })
  const rewardAmount = numberLabel({ size: 34 })
  const reward = row({ gap: 12, height: 44, justify: 'center' }, [
    text('Cập nhật để nhận'),
    picture('coin', { width: 40, height: 40 }),
    rewardAmount,
  ])

  const secure = mainButton({ text: 'BẢO MẬT NGAY', width: 400 })
  // Both groups stand in the same column, and one is visible at a time. The suggestion starts
  // inactive and replaces the form after a successful update.
  const groups = {
    form: formGrid({ width }, [reward, boxes.username, boxes.newPass, boxes.rePassword, captcha, confirm]),
    suggestion: column({ gap: 30, active: false }, [
      largeIcon('icon-shield', { width: 120, height: 120 }),
      label({
        text: 'Tài khoản của bạn chưa được bảo mật. Liên kết số điện thoại để không bị mất tài khoản.',
        style: 'strong',
        wrap: width,
        lineHeight: 34,
      }),
      secure,
    ]),
  }
  const window = popupWindow({
    title: 'CẬP NHẬT TÀI KHOẢN',
    size: 'fit',
    content: column({ width }, Object.values(groups)),
  })
  return { window, ...boxes, captcha, confirm, reward, rewardAmount, groups, secure }
}

/**
 * A separate window where players who signed in with Facebook choose a user name and a password. A captcha confirms it.
 */
export class UpdateUsernamePopupView extends Component {
  constructor(private readonly ui = popupLayout()) {
    super()
    ui.window.node.z = NoteDepth.POPUP_PORTAL
    ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.window.onClosed = () => LobbyController.destroyPopupUpdateUserPassView()
    ui.confirm.onPress = () => void this.updateFBInfoClicked()
    ui.captcha.onReturn = () => void this.updateFBInfoClicked()
    ui.secure.onPress = () => this.updateSecurityClicked()
    this.showReward()
    void ui.captcha.refresh()
  }

  /**
   * The amount is the sum of both balances, up to the limit: 300,000 and 200,000 show 500,000,
   * while 900,000 and 400,000 show 1,000,000. Without login data the row is hidden and no amount
   * is set.
   */
  private showReward() {
    const account = LoginController.getLoginResponse()
    this.ui.reward.active = !!account?.IsFBReward
    if (!account) return
    this.ui.rewardAmount.text = Tool.formatNumber(Math.min(largestReward, account.Balance + account.SafeBalance))
  }

  private async updateFBInfoClicked() {
    const { ui } = this
    const { captcha } = ui
    // Only the user name is trimmed, since spaces may belong to a password. Both are read before
    // the wait, so acceptCredentials gets exactly what was sent.
    const [UserName, Password] = [ui.username.text.trim(), ui.newPass.text]
    const answer = await submit({
      checks: [...credentialChecks(ui), captcha.check('Vui lòng nhập mã xác nhận')],
      send: () => ChangeFBInfoPopupCommand.execute({ UserName, Password, ...captcha.answer }),
      captcha,
    })
    if (!answer) return
    PopupController.showMessage(answer.message)
    // Stands before the check of alive, because the server has changed the credentials even if the
    // player has closed the popup meanwhile.
    acceptCredentials(UserName, Password)
    if (!this.alive) return
    const account = LoginController.getLoginResponse()
    // One of the two links is enough to skip the suggestion.
    if (account?.PhoneNumber || account?.PhoneSafeNo) ui.window.close()
    else showOnly(ui.groups, 'suggestion')
  }

  private updateSecurityClicked() {
    const account = LoginController.getLoginResponse()
    // With a phone number but no app, the account centre opens at SAFE_PLUS, where the app is
    // linked. In the other cases it opens at SECURITY.
    const lacksApp = account?.PhoneNumber && !account.PhoneSafeNo
    LobbyController.createAccountView(lacksApp ? AccountTab.SAFE_PLUS : AccountTab.SECURITY)
    LobbyController.destroyPopupUpdateUserPassView()
  }
}

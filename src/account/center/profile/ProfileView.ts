/*
 * Shows the account's data and switches between three panels in the same place: the information,
 * the avatar chooser and the user name form. `showInfo` fills in the texts from the account in
 * memory, each time the page is enabled and each time `LoginController.onChange` fires. A change
 * goes to the portal first and reaches the account only after it was accepted. The other buttons
 * mostly lead to other account tabs.
 */
import { BalanceView } from '#core/balance/BalanceView'
import { Config } from '#core/config'
import type { NationCode } from '#core/config/nations'
import { AccountTab } from '#core/config/tabs'
import { AccountController, type ProfilePanel } from '#core/controllers/AccountController'
import { LoginController } from '#core/controllers/LoginController'
import { submit } from '#core/kit/form'
import { PopupController } from '#core/popups/PopupController'
import { openCodeBot } from '#core/session/codes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { maskedNumber } from '../../kit/numbers'
import { showOnly } from '../../kit/showOnly'
import { appAccount, changeAccount, linkedPhone } from '../account'
import { UpdateNationCommand } from '../commands'
import { AvatarChooser } from './AvatarChooser'
import { profileLayout } from './profileLayout'
import { UpdateUsernameView } from './UpdateUsernameView'

/**
 * Returns a handler, so the tab changes on the press and not while the buttons are being set up.
 */
const to = (tab: AccountTab) => () => AccountController.activeTab(tab)

/** Shows the player's account, with buttons to change it. */
export class ProfileView extends Component implements ProfilePanel {
  /**
   * These two must stay above `ui`: fields are initialised in order, and the layout takes both as
   * children.
   */
  private readonly avatars = new AvatarChooser()
  private readonly username = new UpdateUsernameView()
  private readonly ui = profileLayout([this.avatars, this.username])
  private readonly panels = { info: this.ui.info, avatars: this.avatars.node, username: this.username.node }

  constructor() {
    super()
    showOnly(this.panels, 'info')
    this.ui.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    AccountController.setProfileView(this)
    ui.node.attach(new BalanceView(ui.balance.amount))
    const show = () => this.showInfo()
    this.listenTo(LoginController.onChange, show)
    // Both sub-panels end in the same way, whether the player went back or the change was
    // accepted.
    this.avatars.onDone = () => showOnly(this.panels, 'info')
    this.username.onDone = () => showOnly(this.panels, 'info')
    ui.changeAvatar.onPress = () => showOnly(this.panels, 'avatars')
    ui.nation.onChange = nation => void this.updateNationClicked(nation)
    ui.vip.onPress = to(AccountTab.VIP)
    ui.openSafe.onPress = to(AccountTab.KETANTOAN)
    ui.phone.change.onPress = to(AccountTab.SECURITY)
    ui.telegram.change.onPress = () => this.openTelegramClicked()
    ui.app.change.onPress = to(AccountTab.SAFE_PLUS)
    ui.password.change.onPress = () => this.passwordClicked()
  }

  /**
   * A reopened page starts with the information, even if it was left in a sub-panel.
   */
  protected override onEnable() {
    showOnly(this.panels, 'info')
    this.showInfo()
  }

  refreshAvatar() {
    const account = LoginController.getLoginResponse()
    if (account) this.ui.avatar.setAvatar(account.AvatarID)
  }

  /**
   * Without an account the old texts stay as they are.
   */
  private showInfo() {
    const account = LoginController.getLoginResponse()
    if (!account) return
    const { ui } = this
    this.refreshAvatar()
    ui.id.text = `ID: ${account.AccountID}`
    ui.name.text = account.AccountName ?? ''
    ui.nation.value = account.NationCode as NationCode
    ui.safe.amount.text = Tool.formatNumber(account.SafeBalance)

    // `linkedPhone` is null until a code has confirmed the number. With a `PhoneNumber` but
    // `IsFirstUseOtp` 0, the line therefore says 'Chưa xác thực' and its button 'Thêm'.
    const phone = linkedPhone()
    ui.phone.value.text = phone ? maskedNumber(phone) : 'Chưa xác thực'
    ui.phone.change.text = phone ? 'Quản lý' : 'Thêm'
    ui.telegram.value.text = account.TeleID === 0 ? 'Chưa kết nối' : 'Đã kết nối'
    ui.telegram.change.text = account.TeleID === 0 ? 'Kết nối' : 'Kiểm tra'
    const app = appAccount()
    ui.app.value.text = app ? maskedNumber(app) : 'Chưa liên kết'
    ui.app.change.text = app ? 'Quản lý' : 'Liên kết'
    // The same flag chooses these texts and the action in `passwordClicked`, so the two must
    // change together. The dots are a fixed text and tell nothing about the password's length.
    ui.password.title.text = account.IsUpdatedFB ? 'Mật khẩu' : 'Tên đăng nhập'
    ui.password.value.text = account.IsUpdatedFB ? '••••••••' : 'Chưa đặt tên và mật khẩu'
    ui.password.change.text = account.IsUpdatedFB ? 'Đổi' : 'Cập nhật'
  }

  private openTelegramClicked() {
    if (LoginController.getLoginResponse()?.TeleID === 0) openCodeBot()
    else PopupController.showMessage('Telegram đã được kết nối.')
  }

  private passwordClicked() {
    if (LoginController.getLoginResponse()?.IsUpdatedFB) AccountController.activeTab(AccountTab.CHANGE_PASS)
    else this.updateUsernameClicked()
  }

  /** The form needs a one-time code, so the player must have a way to receive one. */
  private updateUsernameClicked() {
    // `missing` is a message or `false`. The alternate edition needs a linked user name; otherwise
    // a phone number or a linked app is enough. With `PhoneNumber` null and `PhoneSafeNo` '0987',
    // for example, the second test gives `false` and the form opens.
    const account = LoginController.getLoginResponse()
    const missing = Config.isAlternateEdition()
      ? !account?.UserNameSafeNo && 'Bạn cần cập nhật App OTP trước.'
      : !account?.PhoneNumber && !account?.PhoneSafeNo && 'Bạn cần cập nhật số điện thoại nhận OTP hoặc App OTP trước.'
    if (missing) PopupController.showMessageError(missing)
    else showOnly(this.panels, 'username')
  }

  private async updateNationClicked(NationCode: NationCode) {
    const answer = await submit({ checks: [], send: () => UpdateNationCommand.execute({ NationCode }) })
    if (answer) {
      changeAccount({ NationCode })
      PopupController.showMessage(answer.message)
    }
    // This runs after a refusal too. The dropdown already shows the player's choice, and
    // `showInfo` sets it back to the nation in the account, such as from Hàn Quốc to Đài Loan for
    // 'TW'.
    if (this.alive) this.showInfo()
  }
}

import { vipLevel } from '#account/vip/levels'
import { BalanceController, type BalanceLabel } from '#core/balance/BalanceController'
import { BalanceView } from '#core/balance/BalanceView'
import { Config } from '#core/config'
import { NoteDepth } from '#core/config/layers'
import { AccountTab } from '#core/config/tabs'
import { LobbyController, type TopBar } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { portalRead } from '#core/net/command'
import { signedIn } from '#core/session/signedIn'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { Figure } from '#engine/figure'
import { tween } from '#engine/tween'
import { destinations, firstEvent } from '../destinations'
import { TreasureMINIView } from '../events/TreasureMINIView'
import { shops } from './shops'
import { topBarLayout } from './topBarLayout'

/** The number of unread mails is requested but not shown, because the portal counts these requests. */
const MailUnReadCommand = portalRead('api/System/MailUnRead')

export interface TopBarProps {
  /** True for a second bar inside a game's window. It shows the account, but the lobby does not control it. */
  isRoom?: boolean
}

/** Shows the player and his balance, with buttons for his account, the shop and his mails. */
export class TopBarView extends Component implements TopBar, BalanceLabel {
  private cardGame = false
  /** The lights of the bottom bar. They change with each sign-in and logout. */
  skeletonBottom: Figure | null = null
  private readonly isRoom: boolean

  constructor(
    { isRoom = false }: TopBarProps = {},
    readonly ui = topBarLayout(),
  ) {
    super()
    this.isRoom = isRoom
    ui.node.attach(this)
    ui.node.attach(new BalanceView(ui.balance))
  }

  protected override onLoad() {
    this.bindButtons()
    BalanceController.addBalanceView(this)
    this.addCleanup(() => BalanceController.removeBalanceView(this))
    if (this.isRoom) return
    this.node.z = NoteDepth.TOP_BAR
    this.ui.buttons.treasure.node.add(new TreasureMINIView())
    LobbyController.setTopBarView(this)
    this.showLook(true)
  }

  protected override onEnable() {
    if (this.isRoom) this.topBarUpdateInfo()
  }

  /** True over a card room. Then the bar has a button that leads back to the lobby. */
  get isCardGame() {
    return this.cardGame
  }
  set isCardGame(on) {
    this.cardGame = on
    this.ui.showBack(on)
  }

  /** Shows the bar for a guest or for a player. After a new sign-in the player's part appears slowly. */
  updateUILogin(loggedOut: boolean, animate = true) {
    this.showLook(loggedOut)
    this.light(loggedOut, animate)
    if (loggedOut || !animate) return
    for (const node of this.ui.nodeLoginSuccess) {
      node.opacity = 0
      tween(node).to({ opacity: 255 }, 1)
    }
  }

  topBarUpdateInfo() {
    const account = LoginController.getLoginResponse()
    if (!account) return
    const { ui } = this
    ui.nickName.text = account.AccountName ?? ''
    ui.phoneNotice.node.active = !account.IsFirstUseOtp
    const next = LoginController.getNextVPResponse()
    ui.points.text = Config.formatRank(account.RankID, account.RankName, account.VP, next?.VP)
    ui.rank.text = `VIP ${vipLevel(account.VP, next)}`
    ui.id.text = `ID: ${account.AccountID}`
    BalanceController.readBalance(account.Balance)
    this.refreshAvatar()
  }

  /** Players who cannot see the balance hear it with the name of this button. */
  updateBalance(balance: number) {
    const account = LoginController.getLoginResponse()
    if (account) this.ui.profile.caption = `Hồ sơ: ${account.AccountName}, ${Tool.formatNumber(balance)} ZOL`
  }

  refreshAvatar() {
    const account = LoginController.getLoginResponse()
    if (account) this.ui.avatar.setAvatar(account.AvatarID)
  }

  getMailUnRead() {
    void MailUnReadCommand.execute()
  }

  registerClicked() {
    LobbyController.createLoginView()
    LoginController.showRegister(true)
    LoginController.showLogin(false)
  }

  private light(loggedOut: boolean, animate: boolean) {
    const top = this.ui.skeletonTop
    const bottom = this.skeletonBottom
    if (loggedOut) {
      top.play(0, 'start_loggedout')
      top.queue(0, 'loop_unloggedin', true)
      bottom?.play(0, 'start_logout')
      bottom?.queue(0, 'loop_unlogin', true)
    } else if (animate) {
      top.play(0, 'start_loggedin')
      top.queue(0, 'loop_loggedin', true)
      bottom?.play(0, 'start_login')
      bottom?.queue(0, 'login_loop', true)
    } else {
      top.play(0, 'loop_loggedin', true)
      bottom?.play(0, 'login_loop', true)
    }
  }

  private showLook(loggedOut: boolean) {
    for (const node of this.ui.nodeLogin) node.active = loggedOut
    for (const node of this.ui.nodeLoginSuccess) node.active = !loggedOut
  }

  private bindButtons() {
    const { ui } = this
    const { buttons } = ui
    ui.login.onPress = () => LobbyController.createLoginView()
    ui.register.onPress = () => this.registerClicked()
    ui.profile.onPress = () => LobbyController.createAccountView(AccountTab.PROFILE)
    ui.topUp.onPress = signedIn(shops.topUp)
    ui.phoneNotice.onPress = signedIn(() => this.updatePhoneClicked())
    buttons.back.onPress = () => this.quickLogoutClicked()
    buttons.event.onPress = signedIn(() => this.eventClicked())
    buttons.treasure.onPress = signedIn(() => LobbyController.createTreasureView())
    buttons.news.onPress = signedIn(() => LobbyController.createNewsView())
    buttons.inbox.onPress = signedIn(() => LobbyController.createAccountView(AccountTab.INBOX))
    buttons.setting.onPress = () => LobbyController.openSetting()
  }

  private quickLogoutClicked() {
    if (this.isCardGame) LobbyController.destroyDynamicView()
    else LobbyController.showPopupLogout()
  }

  /** The event centre is closed, so this opens the VIP event, which is always running. */
  private eventClicked() {
    destinations.vip(firstEvent)
  }

  private updatePhoneClicked() {
    Tool.setItem('@startTabSecurity', 'SECURITY')
    Tool.setItem('@openFormButton', true)
    LobbyController.createAccountView(AccountTab.SECURITY)
  }
}

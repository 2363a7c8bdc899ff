import { NoteDepth } from '#core/config/layers'
import { AccountTab, HistoryTab } from '#core/config/tabs'
import { LobbyController, type SettingPanel } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { LogoutCommand } from '#core/session/commands'
import { cleanUpSession } from '#core/session/logout'
import { signedIn } from '#core/session/signedIn'
import { AudioController } from '#core/sound/AudioController'
import { Tool } from '#core/tool'
import { Animation, closingTime } from '#engine/clips'
import { Component } from '#engine/component'
import { Late } from '#engine/late'
import { everywhere, Node } from '#engine/node'
import { shops } from '../bars/shops'
import { settingLayout } from './layout'

/** The settings panel. It also has the logout button. */
export class SettingView extends Component implements SettingPanel {
  private readonly animation = new Animation()
  private readonly ui = new Late(() => this.build())

  constructor() {
    super()
    // Otherwise the button of the mini games would cover the logout button.
    const z = NoteDepth.MINI_VIEW_BUTTON + 1
    new Node({ pin: everywhere, z }).attach(this)
  }

  protected override onLoad() {
    LobbyController.setSettingView(this)
    this.node.active = false
  }

  private build() {
    const ui = settingLayout()
    ui.panel.attach(this.animation)
    ui.sound.onChange = on => this.clickSound(on)
    ui.music.onChange = () => this.clickAudioBg()
    const player = (run: () => void) => {
      const open = signedIn(run)
      return () => {
        this.closeSetting()
        open()
      }
    }
    ui.security.onPress = player(() => LobbyController.createAccountView(AccountTab.SECURITY))
    ui.history.onPress = player(() => LobbyController.createHistoryView(HistoryTab.GAME))
    ui.inbox.onPress = player(() => LobbyController.createAccountView(AccountTab.INBOX))
    ui.password.onPress = player(() => LobbyController.createAccountView(AccountTab.CHANGE_PASS))
    ui.transfer.onPress = player(shops.transfer)
    ui.redeem.onPress = player(shops.redeem)
    ui.logout.onPress = () => this.showPopupLogout()
    ui.outside.node.view.on('pointertap', () => this.closeSetting())
    this.node.add(ui.node)
    return ui
  }

  protected override onEnable() {
    const ui = this.ui.value
    // Games have their own switches for the same settings, so the values are read again.
    ui.sound.checked = Tool.getItem('@Sound') === 'true'
    ui.music.checked = LobbyController.checkOnAudioBg()
    ui.logout.node.active = LoginController.getLoginState()
    this.animation.play('openPopup')
  }

  protected override onDisable() {
    // If it is still closing, the timer would close the panel after the next opening.
    this.cancelTimers()
  }

  /** If the panel is open already, it closes at once. */
  openSetting() {
    this.node.active = !this.node.active
  }

  closeSetting() {
    if (!this.node.active) return
    this.animation.play('closePopup')
    this.after(closingTime, () => {
      this.animation.stop()
      this.node.active = false
    })
  }

  showPopupLogout() {
    this.closeSetting()
    PopupController.showPopup(
      'Bạn có chắc chắn muốn đăng xuất?',
      'CANCEL',
      'OK',
      () => PopupController.closePopup(),
      () => void this.logOut(),
    )
  }

  private async logOut() {
    const answer = await PopupController.busyWhile(LogoutCommand.execute())
    if (answer.ok) cleanUpSession()
    else PopupController.showMessageError(answer.message, answer.code)
  }

  /** A card room below the panel changes its sound at once. */
  private clickSound(on: boolean) {
    Tool.setItem('@Sound', on)
    AudioController.enableSound(on)
  }

  private clickAudioBg() {
    LobbyController.setIsOnAudioBg()
    this.ui.value.music.checked = LobbyController.checkOnAudioBg()
  }
}

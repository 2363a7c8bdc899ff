import { unloadSheet } from '#assets/sheets'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { shortAmount } from '../amounts'
import { betsOf, readConfig } from '../net/records'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import { AudioManager } from '../shared/AudioManager'
import { Broadcast, BroadcastReceiver } from '../shared/BroadcastReceiver'
import { Configs } from '../shared/Configs'
import { Play } from '../table/Play'
import { busyText } from '../texts'
import { lobbyLayout } from './lobbyLayout'
import { PopupCoinTransfer } from './PopupCoinTransfer'

export const sheet = 'fishing'

/** The window of the fishing game, with its rooms, the player's coins and the table where he plays. */
export class Lobby extends Component {
  private readonly play = new Play()
  private readonly ui = lobbyLayout()
  /** True after the message about a lost connection. More attempts show no second one. */
  private hasToldFailure = false

  constructor() {
    super()
    this.ui.node.attach(this)
    this.ui.node.add(this.play)
  }

  protected override onLoad() {
    const { ui, play } = this
    ui.lblUserName.text = LoginController.getLoginResponse()?.AccountName ?? ''
    ui.back.onPress = () => this.leave()
    ui.transfer.onPress = () => this.showTransfer()
    ui.rooms.forEach(({ button }, i) => {
      button.onPress = () => this.enter(i + 1)
    })
    play.onLeft = () => this.show(true)
    BroadcastReceiver.register(Broadcast.USER_UPDATE_COIN, () => this.showBalance(), this)
    this.addCleanup(client.addOnClose(() => this.onClose()))
    this.showBalance()
    PopupController.showBusy(this)
    client.checkConnect(ok => this.onLogin(ok))
    AudioManager.playBackgroundMusic('riverFair')
  }

  protected override onDestroy() {
    client.disconnect()
    PopupController.hideBusy(this)
    AudioManager.stopBackgroundMusic()
    void unloadSheet(sheet)
  }

  /** Opens a table in room 1, 2 or 3. */
  enter(room: number) {
    this.show(false)
    this.play.show(room)
  }

  private show(visible: boolean) {
    this.ui.halls.active = visible
    BroadcastReceiver.send(Broadcast.USER_UPDATE_COIN)
  }

  private showBalance() {
    this.ui.lblBalance.text = Tool.formatNumber(Configs.Login.CoinFish)
  }

  /** Called after every sign-in to the fishing server, also when it follows a lost connection. */
  private onLogin(ok: boolean) {
    PopupController.hideBusy(this)
    this.hasToldFailure = false
    if (ok) {
      this.showRooms()
      BroadcastReceiver.send(Broadcast.USER_UPDATE_COIN)
    } else PopupController.showMessageError('Đăng nhập thất bại, vui lòng thử lại.')
    if (this.play.node.active) this.play.resume(ok)
    else if (ok && Configs.Login.CoinFish <= 0) this.showTransfer()
  }

  private showRooms() {
    const config = readConfig(Configs.Login.FishConfigs)
    if (!config) return
    this.ui.rooms.forEach(({ range }, i) => {
      const bets = betsOf(config, i + 1)
      range.text = `${shortAmount(bets[0]!)} - ${shortAmount(bets.at(-1)!)}`
    })
  }

  private onClose() {
    PopupController.hideBusy(this)
    if (client.getUrlRequest() === 'quit') return this.leave()
    if (!client.getIsErrorConnect() || this.hasToldFailure) return
    this.hasToldFailure = true
    PopupController.showMessageError(busyText)
  }

  private showTransfer() {
    if (this.ui.popups.children.length === 0) this.ui.popups.add(new PopupCoinTransfer())
  }

  private leave() {
    client.disconnect()
    LobbyController.destroyDynamicView(GameId.SHOOT_FISH)
  }
}

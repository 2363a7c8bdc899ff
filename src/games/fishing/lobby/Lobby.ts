/*
 * Connects the fishing lobby's widgets with the server client, the purse and the visit that it
 * shares with the table. Loading wires buttons and listeners first and only then asks for the
 * connection. Each sign-in result comes back through `onLogin`, which fills in the room prices and
 * passes the result on to the visit. A lost connection arrives as a close event, and the client
 * plans the next attempt itself unless the window leaves.
 */
import { unloadSheet } from '#assets/sheets'
import { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { switchCues } from '#core/sound/cues'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { AudioManager } from '../AudioManager'
import { shortAmount } from '../amounts'
import { Visit } from '../game/Visit'
import { account } from '../net/account'
import { betsOf } from '../net/records'
import { ShootFishNetworkClient as client } from '../net/ShootFishNetworkClient'
import { Play } from '../table/Play'
import { busyText } from '../texts'
import { lobbyLayout } from './lobbyLayout'
import { PopupCoinTransfer } from './PopupCoinTransfer'

export const sheet = 'fishing'

/** The window of the fishing game, with its rooms, the player's coins and the table where he plays. */
export class Lobby extends Component {
  private readonly visit = new Visit()
  private readonly ui = lobbyLayout()
  /** True after the message about a lost connection. More attempts show no second one. */
  private hasToldFailure = false

  constructor() {
    super()
    this.ui.node.attach(this)
    this.ui.node.add(new Play(this.visit))
  }

  protected override onLoad() {
    const { ui, visit } = this
    ui.lblUserName.text = LoginController.getLoginResponse()?.AccountName ?? ''
    ui.back.onPress = () => this.leave()
    ui.transfer.onPress = () => this.showTransfer()
    ui.rooms.forEach(({ button }, i) => {
      // Cards count from 0 but rooms from 1, so the third card enters room 3.
      button.onPress = () => visit.enter(i + 1)
    })
    visit.on('phase', () => {
      ui.halls.active = visit.phase === 'rooms'
    })
    // The purse and the client outlive this window, so its listeners on them must go when it goes.
    this.addCleanup(account.purse.on('USER_UPDATE_COIN', () => this.showBalance()))
    this.addCleanup(client.on('close', () => this.onClose()))
    this.addCleanup(switchCues(() => AudioManager.IsSound))
    this.showBalance()
    // This must come before `checkConnect`. When the player is signed in already, that calls
    // `onLogin` at once, and the busy sign would appear after it was hidden.
    PopupController.showBusy(this)
    client.checkConnect(ok => this.onLogin(ok))
    AudioManager.playBackgroundMusic('riverFair')
  }

  protected override onDestroy() {
    this.visit.end()
    client.disconnect()
    PopupController.hideBusy(this)
    AudioManager.stopBackgroundMusic()
    void unloadSheet(sheet)
  }

  private showBalance() {
    this.ui.lblBalance.text = Tool.formatNumber(account.CoinFish)
  }

  /** Called after every sign-in to the fishing server, also when it follows a lost connection. */
  private onLogin(ok: boolean) {
    PopupController.hideBusy(this)
    // A sign-in result means that the socket was open again, so the next loss is a new one to
    // report.
    this.hasToldFailure = false
    if (ok) this.showRooms()
    else PopupController.showMessageError('Đăng nhập thất bại, vui lòng thử lại.')
    this.visit.resume(ok)
    if (ok && this.visit.phase === 'rooms' && account.CoinFish <= 0) this.showTransfer()
  }

  private showRooms() {
    const { FishConfigs } = account
    if (!FishConfigs) return
    this.ui.rooms.forEach(({ range }, i) => {
      const bets = betsOf(FishConfigs, i + 1)
      // The first and the last bullet type, not the lowest and highest price. With prices of 1, 2,
      // 5 and 10 and a room rate of 100, they are 100 and 1000.
      range.text = `${shortAmount(bets[0]!)} - ${shortAmount(bets.at(-1)!)}`
    })
  }

  private onClose() {
    PopupController.hideBusy(this)
    // Leaving here also prevents a reconnect: the client emits this event before it plans the next
    // attempt, and `disconnect` makes it skip that.
    if (client.getUrlRequest() === 'quit') return this.leave()
    if (!client.getIsErrorConnect() || this.hasToldFailure) return
    this.hasToldFailure = true
    PopupController.showMessageError(busyText)
  }

  private showTransfer() {
    // The button and `onLogin` can both ask for the popup, so a second one is not added while one
    // is there.
    if (this.ui.popups.children.length === 0) this.ui.popups.add(new PopupCoinTransfer())
  }

  private leave() {
    client.disconnect()
    LobbyController.destroyDynamicView(GameId.SHOOT_FISH)
  }
}

import { unloadSheet } from '#assets/sheets'
import { DDNA } from '#core/analytics'
import { LobbyController } from '#core/controllers/LobbyController'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { HubSession } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { AudioController } from '#core/sound/AudioController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { Node } from '#engine/node'
import type { Timer } from '#engine/timers'
import type { JoinGame, SpinResult, X2Result } from '../results'
import { SlotGame } from '../SlotGame'
import type { SlotSkin } from '../SlotSkin'
import type { SlotTheme } from '../theme'
import { Messages } from './Messages'
import { playingScreen } from './playingScreen'
import { roomPanel } from './roomPanel'
import { Scenery } from './Scenery'
import { SlotSounds } from './SlotSounds'

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 }

/** The first room opens by itself when the player has chosen none by then. */
const timeToChoose = 2

/** The server may owe an answer this long; then the connection is made anew, and the room tells how things are. */
const patience = 10

/** A text that ends the game stays this long. */
const timeToRead = 2

/** A slot's window: holds the connection, and shows the rooms or the game. */
export class RoomView extends Component {
  readonly game: SlotGame
  private readonly session: HubSession
  private readonly ui
  private isActiveButtonRoom = false
  private hasWaited = false
  private waiting: Timer | null = null

  constructor(
    theme: SlotTheme,
    private readonly skin: SlotSkin,
  ) {
    super()
    this.session = new HubSession({
      hub: theme.hub,
      busy: true,
      onOpen: () => this.onHubOpen(),
      onPush: (name, args) => this.pushes[name]?.(...args),
      onResult: (result, id) => this.game.onAnswer(result, id),
      onGroup: () => this.activeButtonRooms(),
      onClose: () => this.game.onClose(),
    })
    const game = new SlotGame(theme, this.session.hub)
    this.game = game
    const [rooms, main] = [roomPanel(game, skin), playingScreen(game, skin)]
    main.active = false
    this.ui = { rooms, main }
    const popups = new Node({ pin: everywhere })
    new Node({
      name: 'slots',
      pin: everywhere,
      children: [new Scenery(skin.pictures), rooms.node, main, popups, new Messages(game)],
    }).attach(this)
    game.popups.setPopupView(popups, skin.popups(game))
    this.node.attach(new SlotSounds(game))
  }

  protected override onLoad() {
    const { game, ui } = this
    for (const button of ui.rooms.btnRooms) button.interactable = false
    LobbyJackpotController.pauseUpdateJackpot(true)
    AudioController.enableSound(Tool.getItem('@Sound') === 'true')
    AudioController.enableMusic(Tool.getItem('@Music') === 'true')
    this.until(game.on('change', () => this.showPanel()))
    this.until(game.on('asked', () => this.waitForAnswer()))
    this.after(timeToChoose, () => {
      this.hasWaited = true
      this.enterFirstRoom()
    })
    void this.session.open()
  }

  protected override onDestroy() {
    LobbyJackpotController.pauseUpdateJackpot(false)
    this.session.close()
    this.game.end()
    for (const name of this.skin.sheets) void unloadSheet(name)
  }

  private showPanel() {
    const { isChoosingRoom } = this.game.state
    this.ui.rooms.node.active = isChoosingRoom
    this.ui.main.active = !isChoosingRoom
  }

  private onHubOpen() {
    this.session.hub.enterLobby()
    // After a drop the server may have given the seat away, and only the room tells what became of the last spin.
    this.game.retakeRoom()
  }

  private activeButtonRooms() {
    if (this.isActiveButtonRoom) return
    this.isActiveButtonRoom = true
    for (const button of this.ui.rooms.btnRooms) button.interactable = true
    this.enterFirstRoom()
  }

  private enterFirstRoom() {
    if (this.hasWaited && this.isActiveButtonRoom) this.game.enterFirstRoom()
  }

  private waitForAnswer() {
    this.waiting?.cancel()
    this.waiting = this.after(patience, () => {
      if (!this.game.isWaiting) return
      this.game.onClose()
      void this.session.open()
    })
  }

  /** What the server tells by itself. Spellings are its own. */
  private readonly pushes: Partial<Record<MethodHubOnName, (...args: unknown[]) => void>> = {
    [MethodHubOnName.JOIN_GAME]: record => this.game.onJoinGame(record as JoinGame),
    [MethodHubOnName.RESULT_SPIN]: result => this.onResultSpin(result as SpinResult),
    [MethodHubOnName.RESULT_FREE_SPIN]: result => this.game.onResult(result as SpinResult),
    [MethodHubOnName.UPDATE_USER_BALANCE]: balance => this.game.onBonusOver(Number(balance)),
    [MethodHubOnName.RESULT_X2_GAME]: result => this.game.onX2Result(result as X2Result),
    [MethodHubOnName.UPDATE_JACKPOT]: funds => this.game.onJackpots(String(funds)),
    [MethodHubOnName.MESSAGE]: told => this.showMessage(told),
    [MethodHubOnName.OTHER_DEVICE]: (_, text) =>
      PopupController.showPopupOtherDevice(String(text), this.game.theme.gameId),
  }

  private onResultSpin(result: SpinResult) {
    const { theme, state } = this.game
    DDNA.spinSummary(theme.gameId, state.isAutoSpin, result)
    this.game.onResult(result)
  }

  private showMessage(told: unknown) {
    const { Description, Message } = (told ?? {}) as { Description?: string; Message?: string }
    PopupController.showSlotsMessage(Description || Message || String(told))
    this.after(timeToRead, () => LobbyController.destroyDynamicView())
  }
}

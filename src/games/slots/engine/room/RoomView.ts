import { DDNA } from '#core/analytics'
import { LobbyController } from '#core/controllers/LobbyController'
import { FullScreen } from '#core/kit/play/FullScreen'
import { GameConnection } from '#core/kit/play/GameConnection'
import { usualPushes } from '#core/kit/play/usualPushes'
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import { Component } from '#engine/component'
import { everywhere, Node } from '#engine/node'
import { slotPopups } from '../popups/slotPopups'
import { readJoinGame, readResult, readX2Result } from '../reading'
import type { JoinGame, SpinResult, X2Result } from '../results'
import { SlotGame } from '../SlotGame'
import type { SlotSkin } from '../SlotSkin'
import type { SlotTheme } from '../theme'
import { Messages } from './Messages'
import { playingScreen } from './playingScreen'
import { roomPanel } from './roomPanel'
import { Scenery } from './Scenery'
import { SlotSounds } from './SlotSounds'

/** If the player has not chosen a room after this many seconds, the first one opens. */
const timeToChoose = 2

/** Seconds for reading the last message of the server before the game closes. */
const timeToRead = 2

/** The window of a slot. It has the connection to the server, and shows the list of rooms or the reels. */
export class RoomView extends Component {
  readonly game: SlotGame
  private readonly connection: GameConnection
  private readonly ui
  private isActiveButtonRoom = false
  private hasWaited = false

  constructor(theme: SlotTheme, skin: SlotSkin) {
    super()
    this.connection = new GameConnection({
      hub: theme.hub,
      busy: true,
      pushes: { ...usualPushes(theme.gameId, text => this.showMessage(text)), ...this.pushes },
      onOpen: () => this.onOpen(),
      onGroup: () => this.activeButtonRooms(),
      onClose: () => this.game.onClose(),
    })
    const game = new SlotGame(theme, this.connection)
    this.game = game
    const [rooms, main] = [roomPanel(game, skin), playingScreen(game, skin)]
    main.active = false
    this.ui = { rooms, main }
    const popups = new Node({ pin: everywhere })
    new Node({
      name: 'slots',
      pin: everywhere,
      children: [new Scenery(game, skin), rooms.node, main, popups, new Messages(game, skin.pictures)],
    }).attach(this)
    game.popups.setPopupView(popups, slotPopups(game, skin))
    this.node.attach(this.connection)
    this.node.attach(new FullScreen(skin.sheets))
    this.node.attach(new SlotSounds(game))
  }

  protected override onLoad() {
    const { game, ui } = this
    for (const button of ui.rooms.btnRooms) button.interactable = false
    this.addCleanup(game.on('change', () => this.showPanel()))
    this.after(timeToChoose, () => {
      this.hasWaited = true
      this.enterFirstRoom()
    })
    this.connection.open()
  }

  protected override onDestroy() {
    this.game.end()
  }

  private showPanel() {
    const { isChoosingRoom } = this.game.state
    this.ui.rooms.node.active = isChoosingRoom
    this.ui.main.active = !isChoosingRoom
  }

  private onOpen() {
    this.connection.enter()
    // After a lost connection the player may have lost his place. When he enters the room again, the server sends the
    // balance and everything that he has not finished.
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

  /** The messages that the server sends by itself. */
  private readonly pushes: Pushes = {
    [MethodHubOnName.JOIN_GAME]: (record: JoinGame) => this.game.onJoinGame(readJoinGame(record)),
    [MethodHubOnName.RESULT_SPIN]: (result: SpinResult) => this.onResultSpin(result),
    [MethodHubOnName.RESULT_FREE_SPIN]: (result: SpinResult) => this.onResult(result),
    [MethodHubOnName.UPDATE_USER_BALANCE]: (balance: unknown) => this.game.onBonusOver(Number(balance)),
    [MethodHubOnName.RESULT_X2_GAME]: (result: X2Result) => this.game.onX2Result(readX2Result(result)),
    [MethodHubOnName.UPDATE_JACKPOT]: (values: unknown) => this.game.onJackpots(String(values)),
  }

  private onResultSpin(result: SpinResult) {
    const { theme, state } = this.game
    DDNA.spinSummary(theme.gameId, state.isAutoSpin, result)
    this.onResult(result)
  }

  /** A result that cannot be shown counts as none: the game connects again and gets the present state. */
  private onResult(sent: SpinResult) {
    const result = readResult(sent)
    if (result) this.game.onResult(result)
  }

  /** The server sends a message when it ends the game. So the window closes after it. */
  private showMessage(text: string) {
    PopupController.showSlotsMessage(text)
    this.after(timeToRead, () => LobbyController.destroyDynamicView())
  }
}

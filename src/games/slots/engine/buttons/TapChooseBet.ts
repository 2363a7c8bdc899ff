import { Component } from '#engine/component'
import type { MainPanel } from '../room/mainPanel'
import type { SlotGame } from '../SlotGame'
import { controlsOf } from '../state'
import { roomBeside } from './rooms'

/** The room bar: every room has its own line bet, and trial play is a room, too. */
export class TapChooseBet extends Component {
  constructor(
    private readonly game: SlotGame,
    private readonly ui: Pick<MainPanel, 'plus' | 'minus' | 'trial'>,
  ) {
    super()
  }

  protected override onLoad() {
    const { game, ui } = this
    ui.plus.onPress = () => this.step(1)
    ui.minus.onPress = () => this.step(-1)
    ui.trial.onPress = () => this.trialClicked()
    this.until(game.on('change', () => this.enableButton()))
    this.enableButton()
  }

  private step(by: 1 | -1) {
    const { room } = this.game.state
    if (room) this.game.enterRoom(roomBeside(this.game.theme.rooms, room.id, by))
  }

  private trialClicked() {
    const { state, theme } = this.game
    this.game.enterRoom(state.room?.isTrial ? theme.rooms[0]! : 0)
  }

  private enableButton() {
    const { state } = this.game
    const { rooms, trial } = controlsOf(state)
    this.ui.minus.interactable = this.ui.plus.interactable = rooms
    this.ui.trial.interactable = trial
    this.ui.trial.text = state.room?.isTrial ? 'Thật' : 'Thử'
    this.ui.trial.caption = state.room?.isTrial ? 'Chơi thật' : 'Chơi thử'
  }
}

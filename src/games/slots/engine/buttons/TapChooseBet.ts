/*
 * Turns presses on the stake and trial buttons into `enterRoom` calls. Nothing is redrawn at the
 * press itself: the buttons follow the game's `change` event, through `enableButton`, which reads
 * what is allowed from `controlsOf`.
 */
import { Component } from '#engine/component'
import { colour } from '#engine/widgets/colours'
import type { MainPanel } from '../room/mainPanel'
import type { SlotGame } from '../SlotGame'
import { controlsOf } from '../state'
import { roomBeside } from './rooms'

/**
 * The buttons for a lower stake, a higher stake and trial play. Each stake has a room of its own, so they change the
 * room.
 */
export class TapChooseBet extends Component {
  constructor(
    private readonly game: SlotGame,
    private readonly ui: Pick<MainPanel, 'plus' | 'minus' | 'trial' | 'trialName'>,
  ) {
    super()
  }

  protected override onLoad() {
    const { game, ui } = this
    ui.plus.onPress = () => this.step(1)
    ui.minus.onPress = () => this.step(-1)
    ui.trial.onPress = () => this.trialClicked()
    this.addCleanup(game.on('change', () => this.enableButton()))
    this.enableButton()
  }

  private step(by: 1 | -1) {
    const { room } = this.game.state
    // Without a room there is nothing to step from, so the press does nothing. From the last room,
    // a step up leads to the first.
    if (room) this.game.enterRoom(roomBeside(this.game.theme.rooms, room.id, by))
  }

  private trialClicked() {
    const { state, theme } = this.game
    // Room 0 is asked for to start trial play. Leaving it leads to the first room of the theme,
    // not to the room played before.
    this.game.enterRoom(state.room?.isTrial ? theme.rooms[0]! : 0)
  }

  private enableButton() {
    const { game, ui } = this
    const { rooms, trial } = controlsOf(game.state)
    const isTrial = game.state.room?.isTrial
    ui.minus.interactable = ui.plus.interactable = rooms
    ui.trial.interactable = trial
    // The caption names where a press leads, not the present mode.
    ui.trial.caption = isTrial ? 'Chơi thật' : 'Chơi thử'
    ui.trialName.pieces = [{ text: isTrial ? 'Thật' : 'Thử', bold: true, colour: trial ? colour.ivory : colour.mist }]
  }
}

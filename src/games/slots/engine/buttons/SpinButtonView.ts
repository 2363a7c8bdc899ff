import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { TextPiece } from '#engine/textLines'
import { colour } from '#engine/widgets/colours'
import type { MainPanel } from '../room/mainPanel'
import type { SlotGame } from '../SlotGame'
import { controlsOf, totalBetOf } from '../state'
import { roomBeside } from './rooms'

/** Lets the controls answer, and say, what the game allows and is set to. */
export class SpinButtonView extends Component {
  private roomName: TextPiece = { text: '' }
  private sessionID = ''

  constructor(
    private readonly game: SlotGame,
    private readonly ui: MainPanel,
  ) {
    super()
  }

  protected override onLoad() {
    const { game, ui } = this
    ui.auto.onPress = game.autoSpinClicked
    ui.fast.onPress = game.fastSpinClicked
    ui.plus.onPress = () => this.changeRoom(1)
    ui.minus.onPress = () => this.changeRoom(-1)
    ui.trial.onPress = () => this.trialClicked()
    ui.back.onPress = () => game.backClicked()
    this.until(game.on('change', () => this.show()))
    this.until(game.on('join', () => this.setSessionID('')))
    this.until(game.on('result', ({ SpinData }) => this.setSessionID(`#${SpinData.SpinID}`)))
    this.show()
  }

  private show() {
    const { game, ui } = this
    const { state } = game
    const controls = controlsOf(state)
    ui.spin.interactable = controls.spin
    ui.spin.node.active = !controls.stopAuto
    ui.stopAuto.node.active = controls.stopAuto
    ui.betLines.interactable = controls.betLines
    ui.minus.interactable = ui.plus.interactable = controls.rooms
    ui.trial.interactable = controls.trial
    ui.trial.text = state.room?.isTrial ? 'Thật' : 'Thử'
    ui.x2.node.active = controls.x2
    ui.autoLight.active = state.isAutoSpin
    ui.fastLight.active = state.isFastSpin
    ui.lines.text = String(state.lines.length)
    ui.bet.text = Tool.formatNumber(state.room?.bet ?? 0)
    ui.totalBet.text = Tool.formatMoneyToKMB(totalBetOf(state))
    ui.balance.real.active = !state.room?.isTrial
    ui.balance.trial.active = !!state.room?.isTrial
    if (!state.room) return
    this.roomName = state.room.isTrial
      ? { text: 'Chơi thử', colour: colour.violet300, bold: true }
      : { text: `Phòng ${Tool.formatNumber(state.room.bet)}` }
    this.showRoom()
  }

  private setSessionID(text: string) {
    this.sessionID = text
    this.showRoom()
  }

  private showRoom() {
    this.ui.room.pieces = [this.roomName, { text: this.sessionID && `  ·  ${this.sessionID}` }]
  }

  private changeRoom(step: 1 | -1) {
    const { room } = this.game.state
    if (room) this.game.enterRoom(roomBeside(this.game.theme.rooms, room.id, step))
  }

  private trialClicked() {
    const { game } = this
    game.enterRoom(game.state.room?.isTrial ? game.theme.rooms[0]! : 0)
  }
}

/*
 * Connects the main panel with the game in both directions. `onLoad` passes presses on to the game
 * and subscribes to its events; each change then redraws all controls from the state through
 * `show`. The ID of the last spin is not read from that state, so it is kept here and joined with
 * the room's name in `showRoom`, which runs when either of them changes.
 */
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { sineInOut } from '#engine/ease'
import type { TextPiece } from '#engine/textLines'
import { tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { dimLight, type MainPanel } from '../room/mainPanel'
import type { SlotGame } from '../SlotGame'
import { controlsOf, type SlotRoom, totalBetOf } from '../state'

/** Seconds in which the light around the spin button grows. It needs the same time to shrink again. */
const breath = 1.6

/**
 * The theme chooses one of these for the stake and, separately, one for the total.
 */
const write = { whole: Tool.formatNumber, short: Tool.formatMoneyToKMB }

/** Keeps the controls around the reels up to date: what they show, and which of them the player can use. */
export class SpinButtonView extends Component {
  private sessionID = ''

  constructor(
    private readonly game: SlotGame,
    private readonly ui: MainPanel,
  ) {
    super()
  }

  protected override onLoad() {
    const { game, ui } = this
    // These two are handed over without a wrapper, so they must not rely on being called as
    // methods of `game`.
    ui.auto.onPress = game.autoSpinClicked
    ui.fast.onPress = game.fastSpinClicked
    ui.back.onPress = () => game.backClicked()
    this.addCleanup(game.on('change', () => this.show()))
    this.addCleanup(game.on('join', () => this.setSessionID('')))
    this.addCleanup(game.on('result', ({ SpinData }) => this.setSessionID(`#${SpinData.SpinID}`)))
    // The second step ends at the dim light and scale 1, so the next round, 3.2 s after the last
    // one, starts without a jump.
    tween(ui.light)
      .to({ opacity: 220, scale: 1.1 }, breath, sineInOut)
      .to({ opacity: dimLight, scale: 1 }, breath, sineInOut)
      .forever()
    // The subscription reports only later changes, so the present state has to be drawn once here.
    this.show()
  }

  private show() {
    const { ui } = this
    const {
      state,
      theme: { amounts },
    } = this.game
    const { room, isAutoSpin, isFastSpin, lines } = state
    const controls = controlsOf(state)
    ui.spin.interactable = controls.spin
    // The spin button gives way to the stop button: exactly one of the two is active.
    ui.spin.node.active = !controls.stopAuto
    ui.stopAuto.node.active = controls.stopAuto
    ui.betLines.interactable = controls.betLines
    ui.x2.node.active = controls.x2
    ui.auto.isOn = isAutoSpin
    ui.fast.isOn = isFastSpin
    ui.lines.text = String(lines.length)
    ui.bet.text = write[amounts.bet](room?.bet ?? 0)
    ui.totalBet.text = write[amounts.total](totalBetOf(state))
    // Exactly one balance is active. Without a room it is the one for real money.
    ui.balance.real.active = !room?.isTrial
    ui.balance.trial.active = !!room?.isTrial
    this.showRoom(room)
  }

  private setSessionID(text: string) {
    this.sessionID = text
    this.showRoom(this.game.state.room)
  }

  private showRoom(room: SlotRoom | null) {
    // Without a room the old text stays.
    if (!room) return
    const name: TextPiece = room.isTrial
      ? { text: 'Chơi thử', colour: colour.violet300, bold: true }
      : { text: `Phòng ${Tool.formatNumber(room.bet)}` }
    // While there is no ID, the second piece is empty and the separator disappears with it. Spin 7
    // adds "  ·  #7".
    this.ui.room.pieces = [name, { text: this.sessionID && `  ·  ${this.sessionID}` }]
  }
}

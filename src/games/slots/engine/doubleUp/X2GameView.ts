import { BalanceController } from '#core/balance/BalanceController'
import { LabelIncrement } from '#core/balance/LabelIncrement'
import { GameMessage } from '#core/config/messages'
import { PopupController } from '#core/popups/PopupController'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Component } from '#engine/component'
import type { X2Game, X2Result } from '../results'
import type { SlotGame } from '../SlotGame'
import { doubleUpTurns } from '../theme'
import type { X2Card } from './X2Card'
import { x2Layout } from './x2Layout'

/** Seconds for reading the last message before the window closes. */
const timeToRead = 2

/**
 * The double-up: the player picks a card, and his last win is doubled or lost. He can do this up to three times. The
 * server decides each turn.
 */
export class X2GameView extends Component {
  private readonly ui
  private readonly lastWin: LabelIncrement
  private readonly next: LabelIncrement
  private x2GameData: X2Game | null = null
  /** How many turns were played. After the first one, the server pays only when the client tells it to stop. */
  private currentStep = 0
  private picked: X2Card | null = null

  constructor(private readonly game: SlotGame) {
    super()
    this.ui = x2Layout()
    this.lastWin = new LabelIncrement(this.ui.lbiLastWin)
    this.next = new LabelIncrement(this.ui.lbiX2)
    this.ui.window.node.attach(this)
    this.node.attach(this.lastWin)
    this.node.attach(this.next)
  }

  protected override onLoad() {
    const { ui, game } = this
    for (const card of ui.btnPicks) card.onPress = () => this.pickClicked(card)
    ui.btnClose.onPress = () => this.closeClicked()
    ui.btnContinue.onPress = () => this.continueClicked()
    this.addCleanup(game.on('x2Result', result => this.onResultX2Game(result)))
    // After a lost connection the server sends the present stake again.
    this.addCleanup(game.on('change', () => game.state.doubleUp?.game !== this.x2GameData && this.begin()))
    this.begin()
  }

  protected override onDestroy() {
    BalanceController.release(this)
  }

  private begin() {
    BalanceController.release(this)
    const { doubleUp } = this.game.state
    if (!doubleUp) return
    this.x2GameData = doubleUp.game
    this.currentStep = doubleUp.game?.Step ?? 0
    this.lastWin.tweenValueto(doubleUp.stake)
    this.next.tweenValueto(2 * doubleUp.stake)
    this.ui.btnClose.interactable = true
    this.continueClicked()
  }

  private pickClicked(card: X2Card) {
    if (!this.game.playX2()) return
    // The new balance would reveal the result before the card is turned over.
    BalanceController.hold(this)
    AudioController.playSound(AudioTypes.X2_CLICK)
    this.picked = card
    this.activeCards(false)
    this.ui.btnClose.interactable = false
    this.ui.btnContinue.interactable = false
  }

  private onResultX2Game(result: X2Result) {
    const card = this.picked
    if (result.Step === 0 || !card) this.checkData(result)
    if (!card) return
    this.currentStep = result.Step
    AudioController.playSound(AudioTypes.OPEN_CARD)
    card.open()
    const { revealsCardAtOnce, timings } = this.game.theme
    if (revealsCardAtOnce) this.reveal(card, result)
    else this.after(timings.TIME_ANIMATION_OPEN_CARD, () => this.reveal(card, result))
  }

  private reveal(card: X2Card, result: X2Result) {
    const won = result.RoundPrize > 0
    card.reveal(won, () => {
      this.lastWin.tweenValueto(won ? result.RoundPrize : 0)
      this.checkData(result)
      if (won) AudioController.playSound(AudioTypes.X2_WIN)
    })
  }

  /** Called when the player has seen the result of a turn. He can go on, or the window closes. */
  private checkData(result: X2Result) {
    const { IsStop, RoundPrize, TotalPrize, Step } = result
    const { ui } = this
    BalanceController.release(this)
    this.game.x2Seen(result)
    if (!IsStop) {
      this.next.tweenValueto(2 * TotalPrize)
      ui.btnClose.interactable = true
      ui.btnContinue.interactable = true
    } else if (RoundPrize > 0 && Step !== doubleUpTurns) this.game.closeX2()
    else {
      if (RoundPrize === 0) this.next.tweenValueto(0)
      if (RoundPrize > 0) PopupController.showSlotsMessage(GameMessage.YOU_WIN_X2, 'won')
      else PopupController.showSlotsMessage(GameMessage.YOU_LOSE_X2, 'lost')
      this.after(timeToRead, () => this.game.closeX2())
    }
  }

  /** Turns all cards face down for the next turn. */
  private continueClicked() {
    this.picked = null
    for (const card of this.ui.btnPicks) card.hide()
    this.activeCards(true)
    this.ui.btnContinue.interactable = false
  }

  private closeClicked() {
    if (this.currentStep === 0) return this.game.closeX2()
    if (!this.game.finishX2()) return
    this.picked = null
    this.activeCards(false)
    this.ui.btnClose.interactable = false
    this.ui.btnContinue.interactable = false
  }

  private activeCards(on: boolean) {
    for (const card of this.ui.btnPicks) card.interactable = on
  }
}

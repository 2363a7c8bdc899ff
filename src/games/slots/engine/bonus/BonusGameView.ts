import { LabelIncrement } from '#core/balance/LabelIncrement'
import { Component } from '#engine/component'
import type { BonusGame, BonusStep } from '../results'
import type { SlotGame } from '../SlotGame'
import type { BonusKind } from '../theme'
import { BonusGameState } from './BonusGameState'
import { type BonusPanels, bonusLayout } from './bonusLayout'
import { bonusRules, type Course, courseOf, waitsInChest } from './course'

export interface BonusGameProps {
  title: string
  panels: (frame: BonusGameView) => BonusPanels
}

const nothing: BonusStep = { PrizeValue: 0, PrizeID: 0, Multiplier: 1 }

/** The frame of a bonus game: its panels, the total, and the countdown after which it plays by itself. */
export class BonusGameView extends Component {
  /** Picks made so far. */
  currentStep: number
  /** Where the player picked a prize that waits in a chest. The server has not heard of it yet. */
  currentPositionPick = 0
  readonly data: BonusGame
  private readonly rules: (typeof bonusRules)[BonusKind]
  private readonly panels: BonusPanels
  private readonly ui
  private readonly total: LabelIncrement
  private bonusGameState: BonusGameState | null = null
  private totalWin = 0
  private timer = 0
  private isTimer = false
  private isCallAutoBonus = false
  /** The server has paid. */
  private isOver = false

  constructor(
    private readonly game: SlotGame,
    { title, panels }: BonusGameProps,
  ) {
    super()
    this.data = game.state.bonus!
    this.currentStep = this.data.CurrentStep
    this.rules = bonusRules[game.theme.bonus]
    this.panels = panels(this)
    this.ui = bonusLayout(title, this.panels)
    for (const panel of Object.values(this.panels)) panel.node.active = false
    this.total = new LabelIncrement(this.ui.lbiWin)
    this.ui.window.node.attach(this)
    this.node.attach(this.total)
  }

  get timings() {
    return this.game.theme.timings
  }

  /** Of the shown panels; the result may differ, as the server has the last word. */
  getTotalWin = () => this.totalWin

  updateTotalWin(value: number) {
    this.totalWin = value
    this.total.tweenValueto(value)
  }

  courseAfter = (picked: number) => courseOf(this.game.theme.bonus, this.data, picked)

  /** What a pick brings; the first one is 0. */
  stepAt = (at: number): BonusStep => this.data.BonusData?.[at] ?? nothing

  get lastStep() {
    return this.stepAt(this.currentStep - 1)
  }

  /** The next pick leads to the chests. */
  get nextWaitsInChest() {
    return waitsInChest(this.game.theme.bonus, this.data.BonusData?.[this.currentStep])
  }

  /** What the last pick has changed, once the player has seen it. */
  showCourse({ won, multiplier, left, isOver }: Course) {
    if (won !== this.totalWin) this.updateTotalWin(won)
    this.ui.lbCourse.text = left === null ? '' : `x${multiplier}  ·  còn ${left} lượt`
    const { afterLastPick } = this.rules
    if (isOver && Number.isFinite(afterLastPick)) this.after(afterLastPick, () => this.showResult())
  }

  changeView(state: BonusGameState) {
    this.bonusGameState = state
    this.ui.nodeBonus.active = state !== BonusGameState.START
    this.ui.lbCourse.node.active = state !== BonusGameState.MULTI
    // The result lies over the board as it was left.
    const below = state === BonusGameState.RESULT ? null : state
    for (const [name, panel] of Object.entries(this.panels))
      if (name === state) panel.node.active = true
      else if (below !== null || name === BonusGameState.START) panel.node.active = false
  }

  /** Tells the server. False when it could not be told: nothing was picked then. */
  pick(place: number) {
    // The server plays the rest, or has paid already. It would refuse the pick.
    if (this.isCallAutoBonus || this.isOver) return false
    const step = this.currentStep + 1
    if (!this.game.playBonus(step, place, this.courseAfter(step).isOver)) return false
    this.currentStep = step
    return true
  }

  activeButtonQuickPlay(on: boolean) {
    this.ui.btnQuickPlay.interactable = on
  }

  resetTimer() {
    this.timer = 0
  }

  startTimer() {
    this.isTimer = !this.isOver
  }

  stopTimer() {
    this.isTimer = false
  }

  /** The prize is the player's; the window closes. */
  close() {
    this.game.closeBonus(this.data.PrizeValue)
  }

  protected override onLoad() {
    this.ui.btnQuickPlay.onPress = () => this.playByItself()
    this.addCleanup(this.game.on('bonusOver', () => this.onPlayBonusFinishResponse()))
    const isNew = this.currentStep < 1
    this.changeView(isNew ? BonusGameState.START : BonusGameState.PICK)
    this.updateTotalWin(0)
    this.showCourse(this.courseAfter(this.currentStep))
  }

  protected override update(seconds: number) {
    if (!this.isTimer) return
    const { TIME_WAIT_AUTO_FINISH_BONUS_GAME: limit } = this.timings
    this.timer += seconds
    this.ui.lbTime.text = `Tự động chơi Bonus Game sau ${Math.max(Math.round(limit - this.timer), 0)}s`
    if (this.timer >= limit) this.playByItself()
  }

  private playByItself() {
    this.resetTimer()
    if (this.bonusGameState === BonusGameState.MULTI) return this.changeView(BonusGameState.RESULT)
    // Without a connection the countdown runs again.
    if (!this.game.finishBonus(this.game.theme.bonusFinish ?? this.rules.finish)) return
    this.isCallAutoBonus = true
    this.activeButtonQuickPlay(false)
    this.stopTimer()
  }

  private onPlayBonusFinishResponse() {
    if (this.isOver) return
    this.isOver = true
    this.stopTimer()
    if (this.isCallAutoBonus) return this.showResult()
    if (!this.panels.MULTI) return void this.after(this.rules.afterPay, () => this.showResult())
    const mayHurry = this.ui.btnQuickPlay.interactable
    this.activeButtonQuickPlay(false)
    this.after(this.rules.afterPay, () => {
      this.activeButtonQuickPlay(mayHurry)
      this.changeView(BonusGameState.MULTI)
    })
  }

  /** The last pick and the server's word both lead here. */
  private showResult() {
    if (this.bonusGameState !== BonusGameState.RESULT) this.changeView(BonusGameState.RESULT)
  }
}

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

/**
 * The window of a bonus game. It shows one of its panels, the total win, and a countdown. When the countdown ends, the
 * server makes the remaining picks.
 */
export class BonusGameView extends Component {
  /** How many picks have been made. */
  currentStep: number
  /** The place of a pick whose prize lies in a chest. It is sent when the player opens a chest. */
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
  /** True when the server has paid. */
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

  /** Seconds until a pick counts. Null if it counts as soon as the player sees its result. */
  get countsAfter() {
    return this.rules.countsAfter ?? null
  }

  /** False while the server makes the remaining picks, and when it has paid: then it would refuse a pick. */
  get canPick() {
    return !this.isCallAutoBonus && !this.isOver
  }

  /** The win that is shown now. The final prize comes from the server. */
  getTotalWin = () => this.totalWin

  updateTotalWin(value: number) {
    this.totalWin = value
    this.total.tweenValueto(value)
  }

  courseAfter = (picked: number) => courseOf(this.game.theme.bonus, this.data, picked)

  /** The result of a pick. The first one is 0. */
  stepAt = (at: number): BonusStep => this.data.BonusData?.[at] ?? nothing

  get lastStep() {
    return this.stepAt(this.currentStep - 1)
  }

  /** True if the prize of the next pick lies in a chest. */
  get nextWaitsInChest() {
    return waitsInChest(this.game.theme.bonus, this.data.BonusData?.[this.currentStep])
  }

  /** Shows the total win and the remaining picks. Call it when the player has seen the result of his last pick. */
  showCourse({ won, multiplier, left, isOver }: Course) {
    if (won !== this.totalWin) this.updateTotalWin(won)
    this.ui.lbCourse.text = left === null ? '' : `x${multiplier}  ·  còn ${left} lượt`
    const { afterLastPick } = this.rules
    if (isOver && Number.isFinite(afterLastPick)) this.after(afterLastPick, () => this.showResult())
  }

  /** The result is the last panel. Nothing follows it. */
  changeView(state: BonusGameState) {
    if (this.bonusGameState === BonusGameState.RESULT) return
    this.bonusGameState = state
    this.ui.nodeBonus.active = state !== BonusGameState.START
    this.ui.lbCourse.node.active = state !== BonusGameState.MULTI
    // The result lies over the last board, which stays visible.
    const keepsBoard = state === BonusGameState.RESULT
    for (const [name, panel] of Object.entries(this.panels))
      if (name === state) panel.node.active = true
      else if (!keepsBoard || name === BonusGameState.START) panel.node.active = false
  }

  /** Sends a pick to the server. Returns false if this is not possible. Then nothing has been picked. */
  pick(place: number) {
    if (!this.canPick) return false
    const step = this.currentStep + 1
    if (!this.game.playBonus(step, place, this.courseAfter(step).isOver)) return false
    this.currentStep = step
    return true
  }

  activeButtonQuickPlay(on: boolean) {
    this.ui.btnQuickPlay.interactable = on && !this.isCallAutoBonus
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

  /** Closes the window. The prize is added to the win that the game shows. */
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
    // Without a connection nothing is sent, and the countdown starts again.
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

  /** Called after the last pick and when the server has paid. */
  private showResult() {
    this.changeView(BonusGameState.RESULT)
  }
}

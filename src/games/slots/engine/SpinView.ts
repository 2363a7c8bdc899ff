/*
 * Turns the events of a `SlotGame` into what the player sees and hears of a round. 'spin' clears
 * the last round and makes a reel plan, 'result' sets timers that turn and stop the columns by
 * that plan, and the stop of the last reel hands the steps to a `StepPlayer`. The player calls
 * back into `show`, which finds the handler in `acts`. The handlers read the stored result, so it
 * must be set before the reels stop. `isFreeSpin` is shared by all of this: it selects the spin
 * data and decides whether the total stays for the next spin.
 */
import { LabelIncrement, type TextTarget } from '#core/balance/LabelIncrement'
import { GameMessage } from '#core/config/messages'
import { StepPlayer } from '#core/kit/play/StepPlayer'
import { EffectType } from '#core/kit/wins/EffectType'
import type { EffectViewBase } from '#core/kit/wins/EffectViewBase'
import type { PayLinesViewBase } from '#core/kit/wins/PayLinesViewBase'
import { PopupController } from '#core/popups/PopupController'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import type { AccumulateView } from './collecting/AccumulateView'
import { reels } from './lines/payTable'
import type { SpinColumnView } from './reels/SpinColumnView'
import { type JoinGame, type SpinResult, symbolsOf } from './results'
import type { Mascot } from './room/Mascot'
import { type ReelTimes, reelPlan } from './round/reelPlan'
import { type Step, spinDataOf, stepsOf } from './round/steps'
import type { SlotGame } from './SlotGame'
import { totalBetOf } from './state'

export interface SpinParts {
  /** The first one is at the left. */
  spinColumnViews: readonly SpinColumnView[]
  payLines: PayLinesViewBase
  effect: EffectViewBase
  totalWin: TextTarget
  mascot: Mascot
  /**
   * Null in a slot without a collection. Then a `collect` step changes nothing.
   */
  collection: AccumulateView | null
}

/**
 * Narrows `Step` to the member with this `kind`, so each handler in `acts` sees the fields of its
 * own step.
 */
type Shown<Kind extends Step['kind']> = Extract<Step, { kind: Kind }>

/**
 * The index of a column picks its sound, so this list must be at least as long as the list of
 * columns.
 */
const stopSounds = [
  AudioTypes.STOP_SPIN_1,
  AudioTypes.STOP_SPIN_2,
  AudioTypes.STOP_SPIN_3,
  AudioTypes.STOP_SPIN_4,
  AudioTypes.STOP_SPIN_5,
]

/** Shows a round: the reels turn until they show the result, and then the steps follow that `stepsOf` returns. */
export class SpinView extends Component {
  private readonly lbiTotalWin: LabelIncrement
  /**
   * `acts` is initialised later than this field. The arrow function looks it up only when a step
   * is shown.
   */
  private readonly player = new StepPlayer<Step>(step => this.show(step))
  /**
   * Made on 'spin' and used on 'result'. While it is empty, a result starts no reel.
   */
  private plan: readonly ReelTimes[] = []
  private indexStopFinish = 0
  private spinResponse: SpinResult | null = null
  /**
   * The prize of the lines alone. The prize of a bonus game is added to it when that game closes.
   */
  private paylinePrize = 0
  private isFreeSpin = false

  constructor(
    private readonly game: SlotGame,
    private readonly parts: SpinParts,
  ) {
    super()
    this.lbiTotalWin = new LabelIncrement(parts.totalWin)
  }

  protected override onLoad() {
    const { game, parts } = this
    this.node.attach(this.player)
    this.node.attach(this.lbiTotalWin)
    this.addCleanup(game.on('join', record => this.joined(record)))
    this.addCleanup(game.on('spin', () => this.spinAsked()))
    this.addCleanup(game.on('result', result => this.startSpin(result)))
    this.addCleanup(game.on('bonusClosed', prize => this.bonusClosed(prize)))
    // A double-up changes the win that is shown.
    this.addCleanup(game.on('x2Seen', prize => this.updateTotalWinUI(prize)))
    this.addCleanup(game.on('change', () => this.followFreeSpins()))
    // Free spins may already be running when this view loads, so the state is read once without
    // waiting for a 'change'.
    this.followFreeSpins()
    this.lbiTotalWin.setValue(0)
    parts.effect.onContinue = () => this.continueClicked()
    parts.spinColumnViews.forEach((column, i) => {
      column.onKnock = () => AudioController.playSound(stopSounds[i]!)
      column.onStopped = () => this.stopSpinFinish()
    })
  }

  private celebrate(prize: number) {
    // The mascot gets the win as a multiple of the bet: 500 with a total bet of 100 gives 5. If
    // the bet is 0, the prize is divided by itself, which gives 1 and not Infinity.
    this.parts.mascot.show(prize / (totalBetOf(this.game.state) || prize))
  }

  private updateTotalWinUI(prize: number) {
    this.lbiTotalWin.tweenValueto(prize)
  }

  private bonusClosed(prize: number) {
    // The label shows one sum for the round: 200 from the lines and 1500 from the bonus game give
    // 1700.
    const total = this.paylinePrize + prize
    this.updateTotalWinUI(total)
    if (prize > 0) this.celebrate(total)
  }

  private joined({ SpinData, FreeSpinData }: JoinGame) {
    this.resetSpin()
    this.randomIcon()
    // A bonus game can be open after joining. Its prize must then be added to the right line
    // prize.
    this.paylinePrize = SpinData.PaylinePrize
    const series = this.game.theme.freeSpins.resumed === 'FreeSpinData' ? FreeSpinData : SpinData
    // For free spins of a promotion, all servers send the win in `SpinData`.
    const won = series?.FreeSpinsPrize || SpinData.FreeSpinsPrize || 0
    // Set at once, without counting, because this win is not new. Outside free spins the label
    // starts at 0.
    this.lbiTotalWin.setValue(this.game.state.freeSpins === null ? 0 : won)
  }

  private spinAsked() {
    AudioController.playSound(AudioTypes.SPIN)
    this.resetSpin()
    // The last win may still be counting. If it went on, the new spin would look like a win.
    if (!this.isFreeSpin) this.lbiTotalWin.setValue(0)
    this.plan = reelPlan(this.game.theme, this.game.state.isFastSpin)
  }

  /** Ends everything that is still shown of the last round. */
  private resetSpin() {
    // Also drops starts and stops of reels that are still pending, which would otherwise disturb
    // the next round.
    this.cancelTimers()
    this.player.stop()
    this.parts.effect.stopEffect()
    this.parts.payLines.stopEffect()
    this.lbiTotalWin.finish()
    this.parts.mascot.hide()
  }

  private startSpin(result: SpinResult) {
    const { game, parts } = this
    const { isFastSpin } = game.state
    this.spinResponse = result
    this.indexStopFinish = 0
    // During free spins the symbols can come from another part of the result, so `isFreeSpin` must
    // be up to date here.
    const icons = symbolsOf(spinDataOf(result, { theme: game.theme, isFreeSpin: this.isFreeSpin }))
    for (const { reel, start, stop } of this.plan) {
      const column = parts.spinColumnViews[reel]!
      // The symbols lie row after row in one list. With 5 reels, reel 1 gets the entries 1, 6 and
      // 11.
      const own = icons.filter((_, i) => i % reels === reel)
      // Both times count from the arrival of the result, so `stop` is not a duration after
      // `start`.
      this.after(start, () => column.spin())
      this.after(stop, () => column.stop(own, isFastSpin))
    }
  }

  private stopSpinFinish() {
    const { game, spinResponse } = this
    // Each column reports its stop, and only the last report goes on. With 5 reels the first four
    // calls end here.
    if (++this.indexStopFinish < reels || !spinResponse) return
    this.paylinePrize = spinResponse.SpinData.PaylinePrize
    game.reelsStopped()
    // Read again now, so a change made while the reels were turning counts for the steps.
    const { isFastSpin } = game.state
    this.player.play(stepsOf(spinResponse, { theme: game.theme, isFast: isFastSpin, isFreeSpin: this.isFreeSpin }))
  }

  private randomIcon() {
    for (const column of this.parts.spinColumnViews) column.randomAllIcon()
  }

  /** When free spins begin or end, the old lines and the wilds that have stayed on the reels are removed. */
  private followFreeSpins() {
    const isFreeSpin = this.game.state.freeSpins !== null
    // Only a beginning or an end goes on. Otherwise any other change of the state would shuffle
    // the symbols of the result.
    if (isFreeSpin === this.isFreeSpin) return
    // Set before the theme is asked, because the spin data and the total depend on it even if the
    // scene stays the same.
    this.isFreeSpin = isFreeSpin
    if (!this.game.theme.freeSpins.changeScene) return
    this.parts.payLines.stopEffect()
    this.randomIcon()
  }

  /**
   * The count and the lines are settled before `skip`, since the next step may follow at once. In
   * free spins the lines stay hidden.
   */
  private continueClicked() {
    this.lbiTotalWin.finish()
    this.parts.payLines.hideAllLines()
    if (!this.isFreeSpin) this.parts.payLines.startEffect()
    this.player.skip()
  }

  private show(step: Step) {
    // TypeScript cannot see that the handler and the step belong together. The cast holds because
    // the key is the step's own `kind`.
    const act = this.acts[step.kind] as (step: Step) => void
    act(step)
  }

  /**
   * The mapped type demands a handler for each kind, so a new kind of step does not compile until
   * it is handled here.
   */
  private readonly acts: { [Kind in Step['kind']]: (step: Shown<Kind>) => void } = {
    // The result cannot be null here: `stopSpinFinish` plays steps only after it has checked it,
    // and nothing sets it back.
    balance: () => this.game.showBalance(this.spinResponse!),
    collect: ({ game }) => this.parts.collection?.onUpdateAccumulate(game),
    ready: () => this.game.ready(),
    wilds: ({ isLoud, stick }) => {
      if (isLoud) AudioController.playSound(AudioTypes.EXPAND_WILD)
      for (const column of this.parts.spinColumnViews) column.checkActiveWild(stick)
    },
    stopAuto: () => this.game.stopAuto(),
    win: ({ type, prize, counting, lines, turnsAfter }) => {
      // Some slots light lines without a prize. Then there is no amount to show.
      // The total must not show the whole win before the large amount has finished counting.
      if (prize > 0 || type === EffectType.JACKPOT)
        this.lbiTotalWin.setMinimumTime(this.parts.effect.playEffect(type, prize, counting))
      this.parts.payLines.playEffect(lines, turnsAfter)
      // Any type other than NORMAL_WIN gets the big sound, the jackpot included.
      AudioController.playSound(type === EffectType.NORMAL_WIN ? AudioTypes.NORMAL_WIN : AudioTypes.BIG_WIN)
    },
    bonus: ({ game }) => {
      this.game.openBonus(game)
      AudioController.playSound(AudioTypes.GET_BONUS)
    },
    total: ({ prize }) => {
      this.updateTotalWinUI(prize)
      const [won, balance] = [prize, this.spinResponse!.Account.TotalStar].map(Tool.formatNumber)
      // Without a win only the balance is announced.
      announce(prize > 0 ? `Thắng ${won}, số dư ${balance}` : `Số dư ${balance}`)
      if (prize > 0) this.celebrate(prize)
    },
    freeSpinsLeft: ({ count }) => this.game.setFreeSpins(count),
    freeSpinsWon: ({ count, coefficient }) => {
      const { tells } = this.game.theme.freeSpins
      // Both texts are built, and the theme's `tells` picks the one that is shown.
      const words = {
        multiplier: `${GameMessage.GET_FREE_SPIN}${coefficient}`,
        count: `${GameMessage.GET_FREE_SPINS_1}${count}${GameMessage.GET_FREE_SPINS_2}`,
      }
      PopupController.showSlotsMessage(words[tells], 'freeSpins')
    },
    startFreeSpins: ({ count }) => {
      this.game.setFreeSpins(count)
      // The series starts at 0. After that `spinAsked` leaves the total alone until the free spins
      // are over.
      this.lbiTotalWin.setValue(0)
    },
    x2: ({ stake, game }) => this.game.offerX2(stake, game),
    wait: () => {},
    freeSpinsOver: ({ prize }) =>
      PopupController.showSlotsMessage(
        GameMessage.RESULT_FREE_SPIN_1 + Tool.formatNumber(prize) + GameMessage.RESULT_FREE_SPIN_2,
        'won',
      ),
    endFreeSpins: () => this.game.setFreeSpins(null),
    next: () => this.game.goOn(),
  }
}

import { DDNA } from '#core/analytics'
import { BalanceController } from '#core/balance/BalanceController'
import { balanceFor } from '#core/balance/funds'
import { GameMessage } from '#core/config/messages'
import type { GameCalls } from '#core/kit/play/GameConnection'
import { tellDoubt } from '#core/kit/play/tellBetEnd'
import { PopupController } from '#core/popups/PopupController'
import { after, cancelTimers } from '#engine/timers'
import { type RoomEvents, RoomGame, type RoomRecord, type RoomState } from './RoomGame'
import { type SpinResult, type SpinRules, type WinClass, winClassOf, withLists } from './SpinRules'

export interface SpinState<Choice> extends RoomState {
  /** asked: the spin button was pressed, and there is no result yet. turning: the columns roll and show the result. */
  readonly phase: 'idle' | 'asked' | 'turning'
  readonly choice: Choice
  readonly isAuto: boolean
  readonly isFast: boolean
  /** How many free spins are left. */
  readonly freeSpins: number
}

export interface Win<Result> {
  kind: WinClass
  prize: number
  result: Result
  /** In auto play the next spin follows after this time. */
  seconds: number
}

interface SpinEvents<Result> extends RoomEvents {
  join: []
  /** A result has arrived: the columns have to roll and show it. */
  result: [result: Result]
  /** All columns have stopped. */
  end: [win: Win<Result>]
}

/** The state and rules of a mini game that spins. It shows nothing itself: views listen to its events. */
export class SpinGame<Choice, Result extends SpinResult> extends RoomGame<SpinState<Choice>, SpinEvents<Result>> {
  /** True when the server was called for this spin. Then it may have cost money, even if the answer gets lost. */
  private isSent = false
  private result: Result | null = null

  constructor(
    readonly rules: SpinRules<Choice, Result>,
    connection: GameCalls,
  ) {
    super(
      {
        room: 1,
        isInRoom: false,
        phase: 'idle',
        choice: rules.firstChoice,
        isAuto: false,
        isFast: false,
        freeSpins: 0,
      },
      connection,
    )
  }

  /** The stake of the room. Lines and hands are not counted. */
  get stake() {
    return this.rules.stakes[this.state.room - 1]!
  }

  get totalStake() {
    return this.stake * this.rules.stakesIn(this.state.choice)
  }

  get canSpin() {
    return this.state.isInRoom && this.state.phase === 'idle'
  }

  protected get isAsked() {
    return this.state.phase === 'asked'
  }

  // What the player does

  spinClicked = () => {
    if (!this.canSpin || !this.checkStake()) return
    cancelTimers(this)
    this.set({ phase: 'asked' })
    this.isSent = false
    // Otherwise the time for the last spin could end before this one is sent, and the game would connect again.
    this.waitForServer()
    const { press = 0 } = this.rules.times
    if (press) after(this, press, () => this.send())
    else this.send()
  }

  autoClicked = () => {
    if (this.state.isAuto) return this.set({ isAuto: false })
    if (!this.checkStake()) return
    this.set({ isAuto: true })
    this.spinClicked()
  }

  fastClicked = () => this.set({ isFast: !this.state.isFast })

  /** Does nothing during a spin. */
  choose(choice: Choice) {
    if (this.state.phase === 'idle') this.set({ choice })
  }

  mayChange() {
    const { isAuto, phase } = this.state
    if (!isAuto && phase === 'idle') return true
    PopupController.showMessageError(
      isAuto ? GameMessage.MP_CANT_SWITCH_ROOM_AUTO_SPIN : GameMessage.MP_CANT_SWITCH_ROOM_SPINNING,
    )
    return false
  }

  private checkStake() {
    const { freeSpins } = this.state
    const needed = this.totalStake
    if (needed === 0) PopupController.showMessageError(GameMessage.YOU_NOT_CHOOSE_BET_LINES)
    else if (freeSpins > 0 || balanceFor(needed) >= needed) return true
    else PopupController.showMessageError(GameMessage.BALANCE_NOT_ENOUGH_SPIN)
    this.set({ isAuto: false })
    return false
  }

  private send() {
    const { choice, room } = this.state
    this.isSent = this.order(hub => hub.spin(this.rules.sent(choice), room))
  }

  protected takeBack() {
    cancelTimers(this)
    if (this.isAsked) this.set({ phase: 'idle' })
    this.set({ isAuto: false })
  }

  // What the server says

  override onJoinGame(room: RoomRecord) {
    super.onJoinGame(room)
    // During a spin, its result tells how many free spins are left.
    if (this.state.phase !== 'idle') return
    this.setFreeSpins(room.EventFreeSpin)
    this.emit('join')
  }

  onResult(told: Result) {
    const result = withLists(told, this.rules.lists)
    BalanceController.updateRealBalance(result.Balance)
    this.showJackpot(result.Jackpot)
    // Nobody waits for this result any more, for example after a lost connection. Only the balance is used.
    if (this.state.phase !== 'asked') return BalanceController.showBalance()
    cancelTimers(this)
    this.result = result
    this.set({ phase: 'turning' })
    this.emit('result', result)
    DDNA.spinSummary(this.rules.gameId, this.state.isAuto, result)
  }

  /** After a lost connection the server does not send the result of a spin again, so the player gets a warning. */
  onClose() {
    const { isAuto } = this.state
    const isInDoubt = this.isAsked && this.isSent
    this.takeBack()
    this.set({ isInRoom: false })
    if (isInDoubt) tellDoubt()
    else if (isAuto) PopupController.showMessageError('Mất kết nối, đã dừng tự động quay.')
  }

  override end() {
    super.end()
    // The balance labels were waiting for the columns to stop.
    if (this.state.phase === 'turning') BalanceController.showBalance()
    this.set({ phase: 'idle' })
  }

  // What the views report

  columnsStopped = () => {
    const { result, rules } = this
    if (!result || this.state.phase !== 'turning') return
    this.result = null
    const { isFast, room } = this.state
    const kind = winClassOf(rules, room, result)
    const { afterBigWin, afterWin, afterLoss } = rules.times
    const pace = { jackpot: afterBigWin, big: afterBigWin, win: afterWin, none: afterLoss }[kind]
    const seconds = pace[isFast ? 1 : 0]
    BalanceController.showBalance()
    this.set({ phase: 'idle', ...(kind === 'jackpot' && { isAuto: false }) })
    this.setFreeSpins(rules.freeSpinsOf?.(result) ?? result.EventFreeSpin)
    this.emit('end', { kind, prize: rules.prizeOf(result), result, seconds })
    after(this, seconds, () => {
      // The news of another device covers the button that ends automatic spins.
      if (PopupController.isOtherDevice) this.set({ isAuto: false })
      if (this.state.isAuto) this.spinClicked()
    })
  }

  protected override set(change: Partial<SpinState<Choice>>) {
    super.set(change)
    BalanceController.setTurning(this, this.state.phase === 'turning')
  }

  private setFreeSpins(freeSpins = 0) {
    const { freeChoice } = this.rules
    this.set({ freeSpins, ...(freeSpins > 0 && freeChoice !== undefined && { choice: freeChoice }) })
  }
}

import { DDNA } from '#core/analytics'
import { BalanceController } from '#core/balance/BalanceController'
import { GameMessage } from '#core/config/messages'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls } from '#core/kit/play/GameConnection'
import { tellBetEnd } from '#core/kit/play/tellBetEnd'
import { moneyOrderText, noAnswerText } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { after, cancelTimers, type TimerOwner } from '#engine/timers'
import { type SpinResult, type SpinRules, type WinClass, winClassOf } from './SpinRules'

/** What the server sends when the player enters a room. */
export interface RoomRecord {
  Jackpot: number
  EventFreeSpin?: number
}

export interface SpinState<Choice> {
  /** The first room is 1. */
  readonly room: number
  /** True when there is a connection and the server has let the player into the room. */
  readonly isInRoom: boolean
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

interface SpinEvents<Result> {
  change: []
  join: []
  jackpot: [fund: number]
  /** A result has arrived: the columns have to roll and show it. */
  result: [result: Result]
  /** All columns have stopped. */
  end: [win: Win<Result>]
}

/** The state and rules of a mini game that spins. It shows nothing itself: views listen to its events. */
export class SpinGame<Choice, Result extends SpinResult> extends Emitter<SpinEvents<Result>> implements TimerOwner {
  readonly activeInTree = true
  alive = true
  state: SpinState<Choice>
  /** True when the server was called for this spin. Then it may have cost money, even if the answer gets lost. */
  private isSent = false
  private result: Result | null = null

  constructor(
    readonly rules: SpinRules<Choice, Result>,
    private readonly connection: GameCalls,
  ) {
    super()
    this.state = {
      room: 1,
      isInRoom: false,
      phase: 'idle',
      choice: rules.firstChoice,
      isAuto: false,
      isFast: false,
      freeSpins: 0,
    }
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

  // What the player does

  spinClicked = () => {
    if (!this.canSpin || !this.checkStake()) return
    cancelTimers(this)
    this.set({ phase: 'asked' })
    this.isSent = false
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

  chooseRoom(room: number) {
    const { room: before, isInRoom } = this.state
    if (room === before || !this.mayChange()) return
    this.set({ room, isInRoom: false })
    // If there is no connection now, `onEntered` asks for the room later.
    this.connection.call(
      hub => hub.playNow(room),
      ({ is }) => is === 'refused' && this.set({ room: before, isInRoom }),
    )
    this.waitForServer()
  }

  /** Does nothing during a spin. */
  choose(choice: Choice) {
    if (this.state.phase === 'idle') this.set({ choice })
  }

  /** Tells whether the player may change the room now. If not, it shows the reason. */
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
    else if (freeSpins > 0 || BalanceController.getBalance() >= needed) return true
    else PopupController.showMessageError(GameMessage.BALANCE_NOT_ENOUGH_SPIN)
    this.set({ isAuto: false })
    return false
  }

  private send() {
    const { choice, room } = this.state
    const call = this.connection.call(
      hub => hub.spin(this.rules.sent(choice), room),
      end => {
        if (end.is !== 'refused') return
        this.giveUp()
        tellBetEnd(end)
      },
    )
    if (call === null) {
      this.giveUp()
      return PopupController.showMessageError(noAnswerText)
    }
    this.isSent = true
    this.waitForServer()
  }

  /** Room and result come later than the answer to the call. If they do not come at all, the game connects again. */
  private waitForServer() {
    this.connection.expect(() => !this.state.isInRoom || this.state.phase === 'asked')
  }

  private giveUp() {
    cancelTimers(this)
    if (this.state.phase === 'asked') this.set({ phase: 'idle' })
    this.set({ isAuto: false })
  }

  // What the server says

  /** Called when the connection is ready, also after a lost one. */
  onEntered = () => {
    this.connection.insist(hub => hub.playNow(this.state.room))
    this.waitForServer()
  }

  onJoinGame({ Jackpot, EventFreeSpin }: RoomRecord) {
    this.set({ isInRoom: true })
    this.emit('jackpot', Jackpot)
    // During a spin, its result tells how many free spins are left.
    if (this.state.phase !== 'idle') return
    this.setFreeSpins(EventFreeSpin)
    this.emit('join')
  }

  onResult(result: Result) {
    BalanceController.updateRealBalance(result.Balance)
    this.emit('jackpot', result.Jackpot)
    // Nobody waits for this result any more, for example after a lost connection. Only the balance is used.
    if (this.state.phase !== 'asked') return BalanceController.showBalance()
    cancelTimers(this)
    this.result = result
    this.set({ phase: 'turning' })
    this.emit('result', result)
    DDNA.spinSummary(this.rules.gameId, this.state.isAuto, result)
  }

  onJackpots(text: string) {
    const fund = Number(text.split('|')[this.state.room - 1])
    if (fund > 0) this.emit('jackpot', fund)
  }

  /** After a lost connection the server does not send the result of a spin again, so the player gets a warning. */
  onClose() {
    const isInDoubt = this.state.phase === 'asked' && this.isSent
    this.giveUp()
    this.set({ isInRoom: false })
    if (isInDoubt) PopupController.showMessageError(moneyOrderText)
  }

  /** Called when the window is destroyed. */
  end() {
    cancelTimers(this)
    this.alive = false
    this.forgetListeners()
    // The balance labels were waiting for the columns to stop.
    if (this.state.phase === 'turning') BalanceController.showBalance()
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
      if (this.state.isAuto) this.spinClicked()
    })
  }

  private setFreeSpins(freeSpins = 0) {
    const { freeChoice } = this.rules
    this.set({ freeSpins, ...(freeSpins > 0 && freeChoice !== undefined && { choice: freeChoice }) })
  }

  private set(change: Partial<SpinState<Choice>>) {
    this.state = { ...this.state, ...change }
    this.emit('change')
  }
}

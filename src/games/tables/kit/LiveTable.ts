import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import { Countdown } from '#core/kit/play/Countdown'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls } from '#core/kit/play/GameConnection'
import { ResultCover } from '#core/kit/play/ResultCover'
import { tellBetEnd } from '#core/kit/play/tellBetEnd'
import type { CallEnd } from '#core/net/Calls'
import { PopupController } from '#core/popups/PopupController'
import { now } from '#engine/wallclock'
import { type Piece, piecesOf, sumOf, type TableBet, totalsOf } from './bets'
import type { PayoutTimes, Phase, TableRules } from './rules'
import {
  type AccountRecord,
  noSeats,
  playerOf,
  type SeatRecord,
  type Seats,
  seated,
  seatIndex,
  withBalance,
} from './seats'

/** All that the parts of a table show. Its record is replaced with every change. */
export interface TableState<Result> {
  /** None until the server has told. */
  readonly phase: Phase | null
  readonly sessionId: number
  readonly seats: Seats
  /** Everybody at the table, seated or not. */
  readonly players: number
  /** Of this round. */
  readonly bets: readonly TableBet[]
  /** Everybody's on each gate. Some servers tell them, at the other tables they follow from the bets. */
  readonly totals: ReadonlyMap<number, number>
  readonly result: Result | null
  /** The winning gates, while they are lit. */
  readonly lit: readonly number[] | null
  readonly chip: number
  readonly isConnected: boolean
  /** The player has bet in this round: the last one can't be repeated any more. */
  readonly hasBet: boolean
  /** The player uncovers the result by hand. */
  readonly isNan: boolean
}

/** What may come together with a phase. */
interface PhaseNews<Result> {
  result?: Result | null | undefined
  /** Those left in the phase. */
  seconds?: number
  /** Nobody is to uncover the result by hand. */
  isNow?: boolean
}

export interface TableEvents<Result> {
  /** `state` is another one. */
  change: []
  /** A phase begins, also for who comes in its midst. */
  phase: [phase: Phase]
  /** Somebody has bet: the chip flies. */
  bet: [bet: TableBet]
  /** The bets on the table are these, and no others. */
  bets: [bets: readonly TableBet[]]
  /** The chips of losers and winners go their ways. */
  settle: [winners: readonly number[], times: PayoutTimes, refunds: readonly number[]]
  /** `isNow`: the dealer does not wait for players who uncover it by hand. */
  result: [result: Result, isNow: boolean]
  /** Somebody has won, at the time when everybody may see it. */
  win: [accountId: number, award: number]
  totalWin: [award: number]
}

const tooLate = 'Đã hết thời gian đặt cửa.'
const tooPoor = 'Số dư không đủ'

/**
 * A live table without its pictures: what the server has told, what the player may do, and what is sent. Who comes in the
 * midst of a round, or back after a lost connection, gets the same state as who has watched from the start.
 */
export class LiveTable<Result = unknown> extends Emitter<TableEvents<Result>> {
  readonly countdown = new Countdown()
  /** From the moment when the result has arrived until the player has seen it. */
  readonly resultCover = new ResultCover()
  private current: TableState<Result>
  /** The player's own bets of the round before. */
  private lastBets: readonly TableBet[] = []
  /** Other players' bets that are shown together, once a second. */
  private waiting: TableBet[] = []
  private isTimeKnown = false
  /** The table is ready for a new round. */
  private isCleared = true
  private isSettled = false
  /** The balance holds a win that its label does not show yet. */
  private isWinHidden = false
  /** Milliseconds, by the clock. */
  private resultAt = 0

  constructor(
    readonly rules: TableRules<Result>,
    private readonly connection: GameCalls,
  ) {
    super()
    this.current = {
      phase: null,
      sessionId: 0,
      seats: noSeats,
      players: 0,
      bets: [],
      totals: new Map(),
      result: null,
      lit: null,
      chip: rules.firstChip,
      isConnected: false,
      hasBet: false,
      isNan: false,
    }
  }

  get state() {
    return this.current
  }

  get ownId() {
    return LoginController.getUserId() ?? 0
  }

  get ownBets() {
    return this.state.bets.filter(({ accountId }) => accountId === this.ownId)
  }

  /** Gates answer while the server would take a bet. */
  get canBet() {
    return this.state.phase === 'bet' && this.state.isConnected && !this.isLate()
  }

  /** The last round can be repeated once, before the first bet of a round. */
  get canRepeat() {
    return this.canBet && !this.state.hasBet && !this.isLate(this.rules.lateToRepeatFrom)
  }

  private isLate(from = this.rules.lateFrom) {
    return this.isTimeKnown && this.countdown.seconds <= from
  }

  // What the player does

  chooseChip = (chip: number) => this.set({ chip })
  nanClicked = () => this.set({ isNan: !this.state.isNan })

  bet(gate: number) {
    const { chip } = this.state
    if (this.state.phase !== 'bet' || this.isLate()) return PopupController.showMessageError(tooLate)
    if (BalanceController.getBalance() < chip) return PopupController.showMessageError(tooPoor)
    if (this.send({ gate, value: chip })) this.set({ hasBet: true })
  }

  /** The bets of the last round, once more or doubled, ready to be sent one after another. None when that can't be. */
  repeat(times: 1 | 2): readonly Piece[] {
    if (!this.canRepeat) return []
    if (this.lastBets.length === 0) {
      PopupController.showMessageError(this.rules.nothingToRepeat)
      return []
    }
    if (sumOf(this.lastBets) * times > BalanceController.getBalance()) {
      PopupController.showMessageError(`${tooPoor}.`)
      return []
    }
    this.set({ hasBet: true })
    return piecesOf(this.lastBets, this.rules.chips, times)
  }

  /** Sends one bet. `onRefused` hears that the following ones are in vain. False when it can't go out now. */
  send({ gate, value }: Piece, onRefused = () => {}): boolean {
    if (!this.canBet || BalanceController.getBalance() < value) return false
    const onEnd = (end: CallEnd) => {
      tellBetEnd(end)
      if (end.is !== 'taken') onRefused()
    }
    return this.connection.call(hub => hub.bet(value, gate), onEnd) !== null
  }

  // What the server tells

  connected(isConnected: boolean) {
    this.set({ isConnected })
  }

  enter(code: number | string, sessionId: number, { result, seconds, isNow = false }: PhaseNews<Result> = {}) {
    const phase = this.rules.phases[Number(code)]
    if (!phase) return
    const isNextRound = this.state.sessionId > 0 && sessionId > 0 && sessionId !== this.state.sessionId
    const isNew = phase !== this.state.phase || isNextRound
    if (isNew) this.begin(phase, isNextRound)
    this.set({ phase, sessionId })
    if (seconds !== undefined) this.tellTime(seconds)
    if (isNew) this.emit('phase', phase)
    if (phase === 'open' || phase === 'result') this.show(phase, result, isNow)
  }

  private begin(phase: Phase, isNextRound: boolean) {
    // What was bet last belongs to the phase that ends.
    this.showWaitingBets()
    const isBetween = phase === 'pause' || phase === 'shake'
    // Who was away may come back in any phase of another round.
    if ((isBetween || phase === 'bet' || isNextRound) && !this.isCleared) this.clear()
    this.isCleared = isBetween
    if (phase === 'result') this.resultAt = now()
    if (phase === 'open' || phase === 'result') this.resultCover.cover()
    else this.resultCover.reveal()
    if (phase !== 'bet') return
    this.isTimeKnown = false
    this.set({ hasBet: false })
  }

  /** Once between two rounds, in whichever phase the table is cleared. */
  private clear() {
    this.isSettled = false
    this.lastBets = this.ownBets
    this.setBets([])
    this.set({ result: null, lit: null })
    this.resultCover.reveal()
    if (this.isWinHidden) this.showBalance()
  }

  private showBalance() {
    this.isWinHidden = false
    BalanceController.updateBalance(BalanceController.getBalance())
  }

  /** The result may come with the phase or after it, and with every message anew. */
  private show(phase: Phase, told: Result | null | undefined, isNow: boolean) {
    const isNews = told && !this.state.result
    if (isNews) this.set({ result: told })
    const { result } = this.state
    if (!result) return
    if (isNews) this.emit('result', result, isNow)
    if (phase !== 'result' || this.isSettled) return
    this.isSettled = true
    this.settle(result)
  }

  private settle(result: Result) {
    const { rules } = this
    this.emit(
      'settle',
      rules.winners(result),
      rules.payout(result, this.countdown.seconds),
      rules.refunds?.(result) ?? [],
    )
  }

  tellTime(seconds: number) {
    const { phase, sessionId } = this.state
    this.isTimeKnown = true
    this.countdown.set(seconds, `${sessionId} ${phase}`)
    this.emit('change')
  }

  light(lit: readonly number[] | null) {
    this.set({ lit })
  }

  join(account: AccountRecord) {
    const own = playerOf(this.ownId, account)
    this.set({ seats: this.state.seats.with(0, own), isConnected: true })
    this.takeBalance(account.Balance)
  }

  seatPlayers(list: readonly SeatRecord[]) {
    if (list.length > 0) this.set({ seats: seated(this.state.seats, list, this.ownId) })
  }

  unseat(id: number | string) {
    const at = seatIndex(this.state.seats, Number(id))
    if (at > 0) this.set({ seats: this.state.seats.with(at, null) })
  }

  countPlayers = (players: number) => this.set({ players })

  /** The server has taken somebody's bet. */
  taken(accountId: number | string, value: number, gate: number | string, balance: number) {
    const bet = { accountId: Number(accountId), gate: Number(gate), value }
    if (bet.accountId !== this.ownId) {
      this.set({ seats: withBalance(this.state.seats, bet.accountId, balance) })
      this.waiting.push(bet)
      return
    }
    this.takeBalance(balance)
    this.add([bet])
  }

  /** Others' bets come by the dozen: they are shown once a second, and at the latest when betting ends. */
  showWaitingBets() {
    if (this.waiting.length > 0) this.add(this.waiting.splice(0))
  }

  private add(more: readonly TableBet[]) {
    const totals = new Map(this.state.totals)
    for (const [gate, sum] of totalsOf(more)) totals.set(gate, (totals.get(gate) ?? 0) + sum)
    this.set({ bets: [...this.state.bets, ...more], totals })
    for (const bet of more) this.emit('bet', bet)
  }

  /** All bets of the round, as the server knows them. */
  setBets(bets: readonly TableBet[]) {
    this.waiting = []
    this.set({ bets, totals: totalsOf(bets), hasBet: bets.some(({ accountId }) => accountId === this.ownId) })
    this.emit('bets', bets)
    // These chips, too, have to go their ways.
    if (this.isSettled && this.state.result) this.settle(this.state.result)
  }

  /** The player's own sums, for who comes back. The bets themselves may have come before or come after it. */
  completeOwnBets(told: ReadonlyMap<number, number>) {
    const known = totalsOf(this.ownBets)
    const missing = [...told].flatMap(([gate, sum]) => {
      const value = sum - (known.get(gate) ?? 0)
      return value > 0 ? [{ accountId: this.ownId, gate, value }] : []
    })
    if (missing.length > 0) this.setBets([...this.state.bets, ...missing])
  }

  /** As the server counts them: bets that still wait to be shown are among them. */
  setTotals(totals: ReadonlyMap<number, number>) {
    this.showWaitingBets()
    this.set({ totals: new Map([...totals].filter(([, total]) => total > 0)) })
  }

  // Wins

  /** Shows a win when its time has come, unless another round has begun: a hidden page stands still meanwhile. */
  inThisRound(show: () => void) {
    const { sessionId } = this.state
    return () => {
      if (sessionId === this.state.sessionId) show()
    }
  }

  /** Seconds. */
  get untilWinsShow() {
    const { wins } = this.rules
    const { result } = this.state
    const seconds = result ? wins.seconds(result) : 0
    return wins.after === 'news' ? seconds : Math.max(seconds - (now() - this.resultAt) / 1000, 0)
  }

  /** Stored at once, so that the next check of a stake reads it; shown when the player has seen the result. */
  storeWin(balance: number) {
    this.isWinHidden = true
    BalanceController.updateRealBalance(balance)
  }

  showWin(accountId: number | string, award: number, balance: number) {
    const id = Number(accountId)
    if (id === this.ownId) {
      this.resultCover.reveal()
      this.showBalance()
    } else this.set({ seats: withBalance(this.state.seats, id, balance) })
    this.emit('win', id, award)
  }

  showTotalWin(award: number) {
    if (award > 0) this.emit('totalWin', award)
  }

  /** The window is gone. */
  end() {
    this.resultCover.reveal()
    this.forgetListeners()
  }

  private takeBalance(balance: number) {
    BalanceController.updateRealBalance(balance)
    BalanceController.updateBalance(balance)
  }

  private set(change: Partial<TableState<Result>>) {
    this.current = { ...this.current, ...change }
    this.emit('change')
  }
}

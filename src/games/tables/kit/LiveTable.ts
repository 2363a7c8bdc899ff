import { BalanceController } from '#core/balance/BalanceController'
import { balanceFor } from '#core/balance/funds'
import { LoginController } from '#core/controllers/LoginController'
import type { Outcome } from '#core/kit/outcome'
import { BetNews } from '#core/kit/play/BetNews'
import { Countdown } from '#core/kit/play/Countdown'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls } from '#core/kit/play/GameConnection'
import { ResultCover } from '#core/kit/play/ResultCover'
import { tellBetEnd } from '#core/kit/play/tellBetEnd'
import { noAnswerText } from '#core/net/answer'
import type { CallEnd } from '#core/net/Calls'
import type { Hub } from '#core/net/Hub'
import { PopupController } from '#core/popups/PopupController'
import { now } from '#engine/wallclock'
import { replaced } from '#games/kit/replaced'
import { nobody, type Piece, piecesOf, sumOf, type TableBet, totalsOf } from './bets'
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

/** Everything that the parts of a table show. Each change makes a new record. */
export interface TableState<Result> {
  /** Null until the server has sent the first phase. */
  readonly phase: Phase | null
  readonly sessionId: number
  readonly seats: Seats
  /** The number of all players at the table, with or without a seat. */
  readonly players: number
  /** All players' bets in this round. */
  readonly bets: readonly TableBet[]
  /**
   * The sum of all players' bets on each gate. Some servers send the sums. At the other tables they are added up here.
   */
  readonly totals: ReadonlyMap<number, number>
  readonly result: Result | null
  /** The winning gates while they are lit, otherwise null. */
  readonly lit: readonly number[] | null
  readonly chip: number
  readonly isConnected: boolean
  /** True when the player has bet in this round. Then he cannot repeat the last round any more. */
  readonly hasBet: boolean
  /** True if the player wants to uncover the result by hand. */
  readonly isNan: boolean
}

/** What the server may send together with a phase. */
interface PhaseNews<Result> {
  result?: Result | null | undefined
  /** The seconds left in the phase. */
  seconds?: number
  /** True if the result must be shown at once, also to players who wanted to uncover it by hand. */
  isNow?: boolean
}

export interface TableEvents<Result> {
  /** `state` has changed. */
  change: []
  /** A phase has begun, or the player has come in the middle of it. */
  phase: [phase: Phase]
  /** A player has bet. */
  bet: [bet: TableBet]
  /** All bets on the table have been replaced by these. */
  bets: [bets: readonly TableBet[]]
  /** The chips must go to the dealer or to their owners. */
  settle: [winners: readonly number[], times: PayoutTimes, refunds: readonly number[]]
  /** The result is known. `isNow` is true if players cannot uncover it by hand. */
  result: [result: Result, isNow: boolean]
  /** A player's win can now be shown. */
  win: [accountId: number, award: number]
  totalWin: [award: number]
}

const tooLate = 'Đã hết thời gian đặt cửa.'
const tooPoor = 'Số dư không đủ'

/**
 * A live table without its pictures. It knows what the server has sent and what the player may do, and it sends his
 * bets. A player who comes during a round, or comes back after a lost connection, gets the same state as one who was
 * there from the start.
 */
export class LiveTable<Result = unknown> extends Emitter<TableEvents<Result>> {
  readonly countdown = new Countdown()
  /** Active from the moment when the result arrives until the player has seen it. */
  readonly resultCover = new ResultCover()
  private readonly ownNews = new BetNews()
  private current: TableState<Result>
  /** The player's own bets in the last round. */
  private lastBets: readonly TableBet[] = []
  /** Other players' bets that are not shown yet. They are shown together, once a second. */
  private waiting: TableBet[] = []
  private isTimeKnown = false
  /** True when the last round has been removed from the table. */
  private isCleared = true
  /** When the chips of this round move. Null until the result is shown. */
  private payout: { readonly times: PayoutTimes; readonly since: number } | null = null
  /** True while the balance contains a win that its label does not show yet. */
  private isWinHidden = false
  /** The balances of other players who have won, until their seats show them. */
  private readonly hiddenBalances = new Map<number, number>()
  /** The time when the result was shown, in milliseconds. */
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

  /** What the round has brought to a gate. Null while nothing is lit, and for gates whose bets go back to the players. */
  outcomeOf(gate: number): Outcome {
    const { lit, result } = this.state
    if (!lit) return null
    if (lit.includes(gate)) return 'won'
    return result && this.rules.refunds?.(result).includes(gate) ? null : 'lost'
  }

  get ownBets() {
    return this.state.bets.filter(({ accountId }) => accountId === this.ownId)
  }

  /**
   * True in the time for bets. Without a connection the gates can still be pressed: then the player is told why he cannot
   * bet.
   */
  get isBetting() {
    return this.state.phase === 'bet' && !this.isLate()
  }

  /** True while the server would accept a bet. */
  get canBet() {
    return this.isBetting && this.state.isConnected
  }

  /** The player can repeat his last bets once in a round, and only before his first bet. */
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
    if (!this.isBetting) return PopupController.showMessageError(tooLate)
    if (!this.state.isConnected) return PopupController.showMessageError(noAnswerText)
    if (balanceFor(chip) < chip) return PopupController.showMessageError(tooPoor)
    if (this.send({ gate, value: chip })) this.set({ hasBet: true })
  }

  /**
   * Returns the bets of the last round, once or doubled, for sending them one after another. The list is empty when
   * they cannot be repeated.
   */
  repeat(times: 1 | 2): readonly Piece[] {
    if (!this.canRepeat) return []
    if (this.lastBets.length === 0) {
      PopupController.showMessageError(this.rules.nothingToRepeat)
      return []
    }
    const sum = sumOf(this.lastBets) * times
    if (balanceFor(sum) < sum) {
      PopupController.showMessageError(`${tooPoor}.`)
      return []
    }
    this.set({ hasBet: true })
    return piecesOf(this.lastBets, this.rules.chips, times)
  }

  /** Sends one bet. Returns false if it cannot be sent now. `onRefused` is called if the server does not accept it. */
  send({ gate, value }: Piece, onRefused = () => {}): boolean {
    if (!this.canBet || balanceFor(value) < value) return false
    const onEnd = (end: CallEnd) => {
      tellBetEnd(end)
      if (end.is !== 'taken') onRefused()
    }
    const bet = (hub: Hub) => hub.bet(value, this.rules.sendsGateAsText ? String(gate) : gate)
    return this.ownNews.send(this.connection, bet, onEnd)
  }

  // What the server tells

  connected(isConnected: boolean) {
    this.set({ isConnected })
  }

  enter(code: number | string, session: number | string, { result, seconds, isNow = false }: PhaseNews<Result> = {}) {
    const phase = this.rules.phases[Number(code)]
    if (!phase) return
    const sessionId = Number(session)
    const isNextRound = this.state.sessionId > 0 && sessionId > 0 && sessionId !== this.state.sessionId
    const isNew = phase !== this.state.phase || isNextRound
    if (isNew) this.begin(phase, isNextRound)
    this.set({ phase, sessionId })
    if (seconds !== undefined) this.tellTime(seconds)
    if (isNew) this.emit('phase', phase)
    if (phase === 'open' || phase === 'result') this.show(phase, result, isNow)
  }

  private begin(phase: Phase, isNextRound: boolean) {
    // The bets that still wait belong to the phase that ends now.
    this.showWaitingBets()
    const isBetween = phase === 'pause' || phase === 'shake'
    // A player who was away may come back in any phase of another round.
    if ((isBetween || phase === 'bet' || isNextRound) && !this.isCleared) this.clear()
    this.isCleared = isBetween
    this.countdown.clear()
    if (phase === 'result') this.resultAt = now()
    if (phase === 'open' || phase === 'result') this.resultCover.cover()
    else this.resultCover.reveal()
    if (phase !== 'bet') return
    this.isTimeKnown = false
    this.set({ hasBet: false })
  }

  /** Removes the last round from the table. This happens once between two rounds. */
  private clear() {
    this.payout = null
    this.lastBets = this.ownBets
    this.setBets([])
    this.set({ result: null, lit: null })
    this.resultCover.reveal()
    if (this.isWinHidden) this.showBalance()
    for (const [id, balance] of this.hiddenBalances) this.showBalanceOf(id, balance)
  }

  private showBalance() {
    this.isWinHidden = false
    BalanceController.showBalance()
  }

  private showBalanceOf(id: number, balance?: number | string | null) {
    this.hiddenBalances.delete(id)
    this.set({ seats: withBalance(this.state.seats, id, balance) })
  }

  /** The server may send the result with the phase or later, and may send it several times. */
  private show(phase: Phase, told: Result | null | undefined, isNow: boolean) {
    const isNews = told && !this.state.result
    if (told) this.set({ result: told })
    const { result } = this.state
    if (!result) return
    if (isNews) this.emit('result', result, isNow)
    if (phase !== 'result' || this.payout) return
    this.payout = { times: this.rules.payout(result, this.countdown.seconds), since: now() }
    this.settle(result, this.payout.times)
  }

  private settle(result: Result, times: PayoutTimes) {
    const { rules } = this
    this.emit('settle', rules.winners(result), times, rules.refunds?.(result) ?? [])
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

  /** The player has sat down. Without his account his seat stays as it was. */
  join(account: AccountRecord | null | undefined) {
    const own = account ? playerOf(this.ownId, account) : this.state.seats[0]!
    this.set({ seats: replaced(this.state.seats, 0, own), isConnected: true })
    BalanceController.setBalance(account?.Balance)
  }

  seatPlayers(list: readonly SeatRecord[]) {
    if (list.length > 0) this.set({ seats: seated(this.state.seats, list, this.ownId) })
  }

  unseat(id: number | string) {
    const at = seatIndex(this.state.seats, Number(id))
    if (at > 0) this.set({ seats: replaced(this.state.seats, at, null) })
  }

  countPlayers = (players: number) => this.set({ players })

  /** The server has accepted a player's bet. */
  taken(accountId: number | string, value: number | string, gate: number | string, balance?: number | string | null) {
    const bet = { accountId: Number(accountId), gate: Number(gate), value: Number(value) }
    if (bet.accountId !== this.ownId) {
      this.showBalanceOf(bet.accountId, balance)
      this.waiting.push(bet)
      return
    }
    this.ownNews.arrived()
    BalanceController.setBalance(balance)
    this.add([bet])
  }

  /**
   * Shows the bets of other players that have come since the last call. Many come at a time, so they are shown once a
   * second and at the end of betting.
   */
  showWaitingBets() {
    if (this.waiting.length > 0) this.add(this.waiting.splice(0))
  }

  private add(more: readonly TableBet[]) {
    const totals = new Map(this.state.totals)
    for (const [gate, sum] of totalsOf(more)) totals.set(gate, (totals.get(gate) ?? 0) + sum)
    this.set({ bets: [...this.state.bets, ...more], totals })
    for (const bet of more) this.emit('bet', bet)
  }

  /** Replaces all bets of the round by the list of the server. */
  setBets(bets: readonly TableBet[]) {
    this.waiting = []
    this.set({ bets, totals: totalsOf(bets), hasBet: bets.some(({ accountId }) => accountId === this.ownId) })
    this.emit('bets', bets)
    const { payout } = this
    const { result } = this.state
    if (!payout || !result) return
    // The result is already shown, so these chips must move, too, and at the same time as those that they replace.
    const { lose, dealerPays, pay } = payout.times
    const left = (seconds: number) => Math.max(seconds - (now() - payout.since) / 1000, 0)
    this.settle(result, { lose: left(lose), dealerPays: left(dealerPays), pay: left(pay) })
  }

  /**
   * Adds the player's own bets that are missing. Some servers send only their sums to a player who comes back, and the
   * list of all bets before or after that.
   */
  completeOwnBets(told: ReadonlyMap<number, number>) {
    const left = new Map(told)
    const take = (gate: number, value: number) => left.set(gate, (left.get(gate) ?? 0) - value)
    for (const { gate, value } of this.ownBets) take(gate, value)
    // Bets without an owner may be his: some servers leave the owners out when they send a player his bets again.
    const known = this.state.bets.map(bet => {
      if (bet.accountId !== nobody || bet.value > (left.get(bet.gate) ?? 0)) return bet
      take(bet.gate, bet.value)
      return { ...bet, accountId: this.ownId }
    })
    const missing = [...left].flatMap(([gate, value]) => (value > 0 ? [{ accountId: this.ownId, gate, value }] : []))
    const isNews = missing.length > 0 || known.some((bet, i) => bet !== this.state.bets[i])
    if (isNews) this.setBets([...known, ...missing])
  }

  /** Takes the sums of the server. They contain also the bets that are not shown yet, so those are shown first. */
  setTotals(totals: ReadonlyMap<number, number>) {
    this.showWaitingBets()
    this.set({ totals: new Map([...totals].filter(([, total]) => total > 0)) })
  }

  // Wins

  /**
   * Returns a function that shows something only if the same round is still running. On a hidden page timers wait, and
   * the round may be over when they run.
   */
  inThisRound(show: () => void) {
    const { sessionId } = this.state
    return () => {
      if (sessionId === this.state.sessionId) show()
    }
  }

  /** Seconds until the wins may be shown. */
  get untilWinsShow() {
    const { wins } = this.rules
    const { result } = this.state
    const seconds = result ? wins.seconds(result) : 0
    return wins.after === 'news' ? seconds : Math.max(seconds - (now() - this.resultAt) / 1000, 0)
  }

  /**
   * Stores the new balance of a player who has won. For the player himself this happens at once, because the next bet is
   * checked against it. The labels show it later, when he has seen the result.
   */
  storeWin(accountId: number | string, balance: number) {
    const id = Number(accountId)
    if (id !== this.ownId) return void this.hiddenBalances.set(id, balance)
    this.isWinHidden = true
    BalanceController.updateRealBalance(balance)
  }

  showWin(accountId: number | string, award: number, balance: number) {
    const id = Number(accountId)
    if (id === this.ownId) {
      this.resultCover.reveal()
      this.showBalance()
    } else this.showBalanceOf(id, balance)
    this.emit('win', id, award)
  }

  showTotalWin(award: number) {
    if (award > 0) this.emit('totalWin', award)
  }

  /** Called when the window has closed. */
  end() {
    this.resultCover.reveal()
    this.forgetListeners()
  }

  private set(change: Partial<TableState<Result>>) {
    this.current = { ...this.current, ...change }
    this.emit('change')
  }
}

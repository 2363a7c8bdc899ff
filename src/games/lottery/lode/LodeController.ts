import { BalanceController } from '#core/balance/BalanceController'
import { LobbyController } from '#core/controllers/LobbyController'
import { Countdown } from '#core/kit/play/Countdown'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls } from '#core/kit/play/GameConnection'
import { tellBetEnd } from '#core/kit/play/tellBetEnd'
import { noAnswerText } from '#core/net/answer'
import type { CallEnd } from '#core/net/Calls'
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName as On } from '#core/net/methods'
import { PopupController } from '#core/popups/PopupController'
import type { BetRecord, DrawResult } from './commands'
import { dayOfTime, daysAfter, drawDay } from './dates'
import { LodePharse, type SessionInfo } from './phases'
import { type Bet, writeNumbers } from './rules'

interface LodeEvents {
  /** Phase, time, draw or payouts have been told. */
  session: []
  /** Bets are for another draw now. */
  nextDraw: []
  /** All bets that the player has in the running period, in place of those known. */
  ownBets: [bets: readonly BetRecord[]]
  ownBet: [bet: BetRecord]
  /** Anybody's. */
  bet: [bet: BetRecord]
}

const waitText = 'VUI LÒNG CHỜ PHIÊN TIẾP THEO!'

/** The lottery as the server tells it, and the way of the player's bets. Knows no pictures. */
export class LodeController extends Emitter<LodeEvents> {
  /** None until the server has told it. */
  currPharse: number | null = null
  openDate: Date | null = null
  result: DrawResult | null = null
  /** The day of the last draw. */
  resultDate: Date | null = null
  /** What each way to bet pays, by its number. */
  multipliers: ReadonlyMap<number, number> = new Map()
  readonly countdown = new Countdown(Number.POSITIVE_INFINITY)
  /** Bets that were sent and of which nothing has been told yet. */
  private owed = 0

  constructor(private readonly connection: GameCalls) {
    super()
  }

  readonly pushes: Pushes = {
    [On.CURR_SESSION_INFO]: (info: SessionInfo) => this.updateDataResult(info),
    [On.BET_OF_ACCOUNT]: (bets: BetRecord[] | null) => this.emit('ownBets', bets ?? []),
    [On.BET_USER]: (bet: BetRecord) => this.emit('bet', bet),
    [On.BET_SUCCESS]: (bet: BetRecord, balance: number) => this.onBetSuccess(bet, balance),
  }

  /** Tells the player when no bets are taken. */
  canBet() {
    const isWaiting = this.currPharse === LodePharse.WAITING
    if (isWaiting) PopupController.showMessageError(waitText)
    return !isWaiting
  }

  /** Sends a bet, now or never. False when it has not left: nothing is lost then. */
  bet(bet: Bet): boolean {
    if (!this.canBet()) return false
    const id = this.connection.call(
      hub => hub.lodeBet(bet.type, bet.stake, writeNumbers(bet)),
      end => this.onBetEnd(end),
    )
    if (id === null) {
      PopupController.showMessageError(noAnswerText)
      return false
    }
    this.owed++
    this.connection.expect(() => this.owed > 0)
    return true
  }

  /** What was under way on the old connection is told anew when the next one stands: "betOfAccount". */
  lostConnection() {
    this.owed = 0
  }

  private onBetEnd(end: CallEnd) {
    // "betSuccess" may have told of a bet whose answer got lost.
    if (this.owed === 0) return
    tellBetEnd(end)
    if (end.is === 'refused') this.owed = Math.max(this.owed - 1, 0)
    // It may have been taken.
    if (end.is === 'silent') LobbyController.refreshAccountInfo()
  }

  private onBetSuccess(bet: BetRecord, balance: number) {
    this.owed = Math.max(this.owed - 1, 0)
    PopupController.showMessage('ĐẶT CỬA THÀNH CÔNG!')
    BalanceController.updateRealBalance(balance)
    BalanceController.updateBalance(balance)
    this.emit('ownBet', bet)
  }

  private updateDataResult({ Phrase, Elapsed, OpenDate, Result, LstGateInfo }: SessionInfo) {
    const [known, betOn] = [this.resultDate, this.openDate]
    this.currPharse = Number(Phrase)
    this.openDate = dayOfTime(OpenDate)
    this.result = Result ?? null
    this.resultDate = drawDay(Result?.DateResult) ?? (this.openDate && daysAfter(this.openDate, -1))
    this.countdown.set(Number(Elapsed), `${OpenDate} ${Phrase}`)
    if (LstGateInfo)
      this.multipliers = new Map([
        ...this.multipliers,
        ...LstGateInfo.map(gate => [Number(gate.GateID), gate.Multiplier] as const),
      ])
    // The draw may have won something.
    if (known && known.getTime() !== this.resultDate?.getTime()) LobbyController.refreshAccountInfo()
    this.emit('session')
    if (betOn && betOn.getTime() !== this.openDate?.getTime()) this.emit('nextDraw')
  }
}

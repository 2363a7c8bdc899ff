import { BalanceController } from '#core/balance/BalanceController'
import { LobbyController } from '#core/controllers/LobbyController'
import { BetNews } from '#core/kit/play/BetNews'
import { Countdown } from '#core/kit/play/Countdown'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls, Send } from '#core/kit/play/GameConnection'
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
  /** The server has sent the phase, the time left, the last draw and what bets pay. */
  session: []
  /** A draw is over, and new bets are for the next one. */
  nextDraw: []
  /** All bets of the player on the next draw. They replace the known ones. */
  ownBets: [bets: readonly BetRecord[]]
  ownBet: [bet: BetRecord]
  /** A new bet of any player. */
  bet: [bet: BetRecord]
}

const waitText = 'VUI LÒNG CHỜ PHIÊN TIẾP THEO!'

/** Keeps the state of the lottery and sends the player's bets. It shows nothing itself: views listen to its events. */
export class LodeController extends Emitter<LodeEvents> {
  /** Null until the server has sent it. */
  currPharse: number | null = null
  openDate: Date | null = null
  result: DrawResult | null = null
  /** The day of the last draw. */
  resultDate: Date | null = null
  /** By the number of a way to bet: a bet that wins pays the stake times this. */
  multipliers: ReadonlyMap<number, number> = new Map()
  readonly countdown = new Countdown()
  private readonly ownNews = new BetNews()

  constructor(private readonly connection: GameCalls) {
    super()
  }

  readonly pushes: Pushes = {
    [On.CURR_SESSION_INFO]: (info: SessionInfo) => this.updateDataResult(info),
    [On.BET_OF_ACCOUNT]: (bets: BetRecord[] | null) => this.emit('ownBets', bets ?? []),
    [On.BET_USER]: (bet: BetRecord) => this.emit('bet', bet),
    [On.BET_SUCCESS]: (bet: BetRecord, balance: number) => this.onBetSuccess(bet, balance),
  }

  /** Tells whether bets are accepted now. If not, it shows a message. */
  canBet() {
    const isWaiting = this.currPharse === LodePharse.WAITING
    if (isWaiting) PopupController.showMessageError(waitText)
    return !isWaiting
  }

  /** Sends a bet. Returns false if it could not be sent. It is not sent later then. */
  bet(bet: Bet): boolean {
    if (!this.canBet()) return false
    const send: Send = hub => hub.lodeBet(bet.type, bet.stake, writeNumbers(bet))
    const isSent = this.ownNews.send(this.connection, send, end => this.onBetEnd(end))
    if (!isSent) PopupController.showMessageError(noAnswerText)
    return isSent
  }

  private onBetEnd(end: CallEnd) {
    tellBetEnd(end)
    if (end.is !== 'silent') return
    // The bet may have been accepted. A player who enters gets all his bets, with "betOfAccount".
    this.connection.insist(hub => hub.enterLobby())
  }

  private onBetSuccess(bet: BetRecord, balance: number) {
    this.ownNews.arrived()
    PopupController.showMessage('ĐẶT CỬA THÀNH CÔNG!')
    BalanceController.setBalance(balance)
    this.emit('ownBet', bet)
  }

  private updateDataResult({ Phrase, Elapsed, OpenDate, Result, LstGateInfo }: SessionInfo) {
    const [known, betOn] = [this.resultDate, this.openDate]
    this.currPharse = Number(Phrase)
    this.openDate = dayOfTime(OpenDate)
    this.result = Result ?? null
    this.resultDate = drawDay(Result?.DateResult) ?? (this.openDate && daysAfter(this.openDate, -1))
    this.countdown.set(Number(Elapsed) || 0, `${OpenDate} ${Phrase}`)
    if (LstGateInfo)
      this.multipliers = new Map([
        ...this.multipliers,
        ...LstGateInfo.map(gate => [Number(gate.GateID), gate.Multiplier] as const),
      ])
    // The player may have won in this draw, also while he was away.
    if (known?.getTime() !== this.resultDate?.getTime()) LobbyController.refreshAccountInfo()
    this.emit('session')
    if (betOn && betOn.getTime() !== this.openDate?.getTime()) this.emit('nextDraw')
  }
}

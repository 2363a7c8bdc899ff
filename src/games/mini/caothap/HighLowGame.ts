import { BalanceController } from '#core/balance/BalanceController'
import type { GameCalls, Send } from '#core/kit/play/GameConnection'
import { tellDoubt } from '#core/kit/play/tellBetEnd'
import { PopupController } from '#core/popups/PopupController'
import { after, cancelTimers } from '#engine/timers'
import { now } from '#engine/wallclock'
import type { MiniCard } from '../kit/cards'
import { type RoomEvents, RoomGame, type RoomRecord, type RoomState } from '../kit/RoomGame'
import { type Guess, mayGuess, stakes, timeToChoose } from './rules'

/** The card on the table, the amounts after a right guess, and the amount that the player can collect now. */
export interface Offer {
  Card: MiniCard
  MoneyHigh: number
  MoneyLow: number
  MoneyCenter: number
}

export interface StartResult extends Offer {
  Balance: number
  JackPot: number
}

export interface EndResult {
  PrizeMoney: number
  Balance: number
}

export interface CollectResult extends EndResult {
  /** The room's jackpot. */
  JP: number
}

/** What the server sends when the player comes back to a game that has not ended. */
export interface OpenGame {
  RoomID: number
  /** All cards of the game, the newest last. */
  DataReconncets: readonly Offer[] | null
  /** How many seconds are left for the guess. */
  Ellapsed: number
}

export interface JackpotWinResult {
  MoneyWinJP: number
  Balance: number
  IntJackpot: number
}

export interface HighLowState extends RoomState {
  /** dealing: the new card is turned over. over: the player sees how the game has ended. */
  readonly phase: 'idle' | 'dealing' | 'choosing' | 'over'
  /** True while the server has not answered the last press. Until then all buttons are off. */
  readonly isAsked: boolean
  readonly offer: Offer | null
  /** The cards of this game that the player has seen. */
  readonly cards: readonly MiniCard[]
  /** How many cards came before the one on the table. The player can collect from the second card on. */
  readonly before: number
  /** When the time for the guess ends, in milliseconds since 1970. */
  readonly endsAt: number
  readonly end: { readonly isLost: boolean; readonly prize: number } | null
}

interface HighLowEvents extends RoomEvents {
  jackpotWon: [prize: number]
  /** A new card has to be turned over. */
  deal: [card: MiniCard]
}

const noGame = { phase: 'idle', isAsked: false, offer: null, cards: [], before: 0, endsAt: 0, end: null } as const

/** How many seconds the end of a game is shown. */
const showingEnd = 2
/** After the room, the server tells of a game that has not ended within this many seconds. */
const patience = 1

/** The state and rules of the game. It shows nothing itself: the view listens to its events. */
export class HighLowGame extends RoomGame<HighLowState, HighLowEvents> {
  /** True when the connection was lost during a game, until the server tells that it goes on. */
  private isInDoubt = false

  constructor(connection: GameCalls) {
    super({ room: 1, isInRoom: false, ...noGame }, connection)
  }

  get isPlaying() {
    const { phase } = this.state
    return phase === 'dealing' || phase === 'choosing'
  }

  get canStart() {
    const { isInRoom, isAsked, phase } = this.state
    return isInRoom && !isAsked && phase === 'idle'
  }

  private get canChoose() {
    const { isInRoom, isAsked, phase } = this.state
    return isInRoom && !isAsked && phase === 'choosing'
  }

  canGuess(guess: Guess) {
    const { offer } = this.state
    return this.canChoose && !!offer && mayGuess(offer.Card, guess)
  }

  get canCollect() {
    return this.canChoose && this.state.before > 0
  }

  /** The seconds that are left for the guess. */
  get secondsLeft() {
    return Math.max(Math.ceil((this.state.endsAt - now()) / 1000), 0)
  }

  // What the player does

  startClicked = () => {
    if (this.canStart) this.ask(hub => hub.startGameCaoThap(this.state.room))
  }

  guessClicked(guess: Guess) {
    if (this.canGuess(guess)) this.ask(hub => hub.betGameCaoThap(this.state.room, guess))
  }

  collectClicked = () => {
    if (this.canCollect) this.ask(hub => hub.newGameCaoThap(this.state.room))
  }

  mayChange() {
    if (!this.isPlaying && !this.isAsked) return true
    PopupController.showMessageError('Không thể đổi mức cược khi ván chơi chưa kết thúc!')
    return false
  }

  private ask(send: Send) {
    this.set({ isAsked: true })
    this.order(send)
  }

  protected takeBack() {
    this.set({ isAsked: false })
  }

  protected get isAsked() {
    return this.state.isAsked
  }

  // What the server says

  override onJoinGame(room: RoomRecord) {
    super.onJoinGame(room)
    // The game may have ended while there was no connection. Then the server does not tell of it.
    if (this.isInDoubt)
      after(this, patience, () => {
        this.reset()
        PopupController.showNote('Ván chơi đã kết thúc khi mất kết nối. Bạn xem kết quả trong lịch sử nhé!')
      })
  }

  onContinue({ RoomID, DataReconncets, Ellapsed }: OpenGame) {
    const offers = DataReconncets ?? []
    const offer = offers.at(-1)
    if (!offer) return
    this.isInDoubt = false
    cancelTimers(this)
    this.set({
      ...noGame,
      room: Math.min(Math.max(Number(RoomID) || this.state.room, 1), stakes.length),
      phase: 'choosing',
      offer,
      cards: offers.map(({ Card }) => Card),
      before: offers.length,
      endsAt: now() + (Number(Ellapsed) || 0) * 1000,
    })
  }

  onStart(result: StartResult) {
    BalanceController.setBalance(result.Balance)
    this.showJackpot(result.JackPot)
    this.set(noGame)
    this.deal(result)
  }

  onCard = (offer: Offer) => this.deal(offer)

  onLost({ PrizeMoney, Balance }: EndResult) {
    BalanceController.updateRealBalance(Balance)
    if (!this.isPlaying) return BalanceController.updateBalance(Balance)
    this.set({ isAsked: false, end: { isLost: true, prize: PrizeMoney } })
    // The server has sent the losing card before this. The end is shown when the card has been turned over.
    if (this.state.phase !== 'dealing') this.finish()
  }

  onCollected({ PrizeMoney, Balance, JP }: CollectResult) {
    BalanceController.setBalance(Balance)
    this.showJackpot(JP)
    this.set({ end: { isLost: false, prize: PrizeMoney } })
    this.finish()
  }

  onJackpotWon({ MoneyWinJP, Balance, IntJackpot }: JackpotWinResult) {
    BalanceController.setBalance(Balance)
    this.showJackpot(IntJackpot)
    this.emit('jackpotWon', MoneyWinJP)
  }

  onClose() {
    const isStartInDoubt = this.isAsked && !this.isPlaying
    cancelTimers(this)
    if (this.state.phase === 'over') this.reset()
    // After a wrong guess only the card has to be turned over.
    this.isInDoubt = this.isPlaying && !this.state.end
    this.set({ isInRoom: false, isAsked: false })
    if (isStartInDoubt) tellDoubt()
  }

  /** Called by the view when the card has been turned over. */
  cardShown = () => {
    const { phase, offer, cards, end } = this.state
    if (phase !== 'dealing' || !offer) return
    this.set({ phase: 'choosing', cards: [...cards, offer.Card], before: cards.length })
    if (end) this.finish()
  }

  private deal(offer: Offer) {
    this.isInDoubt = false
    cancelTimers(this)
    this.set({ phase: 'dealing', isAsked: false, offer, endsAt: now() + timeToChoose * 1000 })
    this.emit('deal', offer.Card)
  }

  private finish() {
    cancelTimers(this)
    BalanceController.showBalance()
    this.set({ phase: 'over', isAsked: false })
    after(this, showingEnd, () => this.reset())
  }

  private reset() {
    this.isInDoubt = false
    cancelTimers(this)
    this.set(noGame)
  }
}

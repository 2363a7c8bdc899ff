import { BalanceController } from '#core/balance/BalanceController'
import { Emitter } from '#core/kit/play/Emitter'
import type { GameCalls, Send } from '#core/kit/play/GameConnection'
import { tellBetEnd } from '#core/kit/play/tellBetEnd'
import { noAnswerText } from '#core/net/answer'
import { PopupController } from '#core/popups/PopupController'
import { after, cancelTimers, type TimerOwner } from '#engine/timers'
import { now } from '#engine/wallclock'
import type { MiniCard } from '../kit/cards'
import { type Guess, mayGuess, stakes, timeToChoose } from './rules'

/** A card on the table, and what the player would have after either guess, or has now. */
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
  /** The fund. */
  JP: number
}

/** A game that was not finished. */
export interface OpenGame {
  RoomID: number
  /** All cards so far. */
  DataReconncets: readonly Offer[]
  /** Seconds left for the choice. */
  Ellapsed: number
}

export interface FundWin {
  MoneyWinJP: number
  Balance: number
  IntJackpot: number
}

export interface HighLowState {
  readonly room: number
  /** The server has let the player into the room, and the connection stands. */
  readonly isInRoom: boolean
  /** dealing: a card is being turned. over: the end of a game is being shown. */
  readonly phase: 'idle' | 'dealing' | 'choosing' | 'over'
  /** The server owes the answer to a press: nothing else can be pressed. */
  readonly isAsked: boolean
  readonly offer: Offer | null
  /** That have been seen in this game. */
  readonly cards: readonly MiniCard[]
  /** Cards before the one on the table: from the second card on the player may collect. */
  readonly before: number
  /** Of the clock, in milliseconds since 1970. */
  readonly endsAt: number
  readonly end: { readonly isLost: boolean; readonly prize: number } | null
}

interface HighLowEvents {
  change: []
  jackpot: [fund: number]
  fundWon: [prize: number]
  /** A card has to be turned. */
  deal: [card: MiniCard]
}

const noGame = { phase: 'idle', isAsked: false, offer: null, cards: [], before: 0, endsAt: 0, end: null } as const

/** The end of a game stays so long. */
const showingEnd = 2
/** An unfinished game is told right after its room. */
const patience = 1

/** Higher or lower, without its pictures: what the player may do, what was sent, and what the server said. */
export class HighLowGame extends Emitter<HighLowEvents> implements TimerOwner {
  readonly activeInTree = true
  alive = true
  state: HighLowState = { room: 1, isInRoom: false, ...noGame }

  constructor(private readonly connection: GameCalls) {
    super()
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

  /** Whole seconds of the clock. */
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

  chooseRoom(room: number) {
    const { room: before, isInRoom, isAsked } = this.state
    if (room === before) return
    if (this.isPlaying || isAsked)
      return PopupController.showMessageError('Không thể đổi mức cược khi ván chơi chưa kết thúc!')
    this.set({ room, isInRoom: false })
    // Without a connection the room is taken when it stands again.
    this.connection.call(
      hub => hub.playNow(room),
      ({ is }) => is === 'refused' && this.set({ room: before, isInRoom }),
    )
    this.waitForServer()
  }

  private ask(send: Send) {
    const call = this.connection.call(send, end => {
      if (end.is !== 'refused') return
      this.set({ isAsked: false })
      tellBetEnd(end)
    })
    if (call === null) return PopupController.showMessageError(noAnswerText)
    this.set({ isAsked: true })
    this.waitForServer()
  }

  /** What does not come is found out by taking the room again: it tells of a game that is open. */
  private waitForServer() {
    this.connection.expect(() => !this.state.isInRoom || this.state.isAsked)
  }

  // What the server says

  onEntered = () => {
    this.connection.insist(hub => hub.playNow(this.state.room))
    this.waitForServer()
  }

  onJoinGame({ Jackpot }: { Jackpot: number }) {
    this.emit('jackpot', Jackpot)
    this.set({ isInRoom: true })
    // One that was open before the connection was lost may have ended since.
    if (this.isPlaying)
      after(this, patience, () => {
        this.reset()
        PopupController.showMessage('Ván chơi đã kết thúc khi mất kết nối. Bạn xem kết quả trong lịch sử nhé!')
      })
  }

  onContinue({ RoomID, DataReconncets, Ellapsed }: OpenGame) {
    const offer = DataReconncets.at(-1)
    if (!offer) return
    cancelTimers(this)
    this.set({
      ...noGame,
      room: Math.min(Math.max(RoomID, 1), stakes.length),
      phase: 'choosing',
      offer,
      cards: DataReconncets.map(({ Card }) => Card),
      before: DataReconncets.length,
      endsAt: now() + Ellapsed * 1000,
    })
  }

  onStart(result: StartResult) {
    this.takeBalance(result.Balance)
    this.emit('jackpot', result.JackPot)
    this.set(noGame)
    this.deal(result)
  }

  onCard = (offer: Offer) => this.deal(offer)

  onLost({ PrizeMoney, Balance }: EndResult) {
    BalanceController.updateRealBalance(Balance)
    if (!this.isPlaying) return BalanceController.updateBalance(Balance)
    this.set({ isAsked: false, end: { isLost: true, prize: PrizeMoney } })
    // The losing card has come before, and tells the end when it lies open.
    if (this.state.phase !== 'dealing') this.finish()
  }

  onCollected({ PrizeMoney, Balance, JP }: CollectResult) {
    this.takeBalance(Balance)
    this.emit('jackpot', JP)
    this.set({ end: { isLost: false, prize: PrizeMoney } })
    this.finish()
  }

  onFundWon({ MoneyWinJP, Balance, IntJackpot }: FundWin) {
    this.takeBalance(Balance)
    this.emit('jackpot', IntJackpot)
    this.emit('fundWon', MoneyWinJP)
  }

  onJackpots(text: string) {
    const fund = Number(text.split('|')[this.state.room - 1])
    if (fund > 0) this.emit('jackpot', fund)
  }

  onClose() {
    cancelTimers(this)
    if (this.state.phase === 'over') this.reset()
    this.set({ isInRoom: false, isAsked: false })
  }

  /** The window is gone. */
  end() {
    cancelTimers(this)
    this.alive = false
    this.forgetListeners()
  }

  /** The card lies open, as its picture tells. */
  cardShown = () => {
    const { phase, offer, cards, end } = this.state
    if (phase !== 'dealing' || !offer) return
    this.set({ phase: 'choosing', cards: [...cards, offer.Card], before: cards.length })
    if (end) this.finish()
  }

  private deal(offer: Offer) {
    cancelTimers(this)
    this.set({ phase: 'dealing', isAsked: false, offer, endsAt: now() + timeToChoose * 1000 })
    this.emit('deal', offer.Card)
  }

  private finish() {
    cancelTimers(this)
    BalanceController.updateBalance(BalanceController.getBalance())
    this.set({ phase: 'over', isAsked: false })
    after(this, showingEnd, () => this.reset())
  }

  private reset() {
    cancelTimers(this)
    this.set(noGame)
  }

  private takeBalance(balance: number) {
    BalanceController.updateRealBalance(balance)
    BalanceController.updateBalance(balance)
  }

  private set(change: Partial<HighLowState>) {
    this.state = { ...this.state, ...change }
    this.emit('change')
  }
}

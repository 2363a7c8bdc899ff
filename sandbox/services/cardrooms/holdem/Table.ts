/*
 * Leads a hold'em table from one game to the next, driven by a countdown. When `left` runs out,
 * `next` deals, asks the player whose turn it is, opens more common cards or clears up after the
 * showdown. Answers from people and bots both pass through `act`, where the Hand checks them
 * against the rules. During a game the Hand keeps the chips, and `update` copies them to the
 * sitters after each change, before the house tells the news.
 */
import { PlayerStatus } from '#core/config/seats'
import { MethodHubOnName } from '#core/net/methods'
import { PKAction, PKPhrase } from '#games/cardrooms/holdem/codes'
import type { PokerPlayer, PokerTable, TurnState } from '#games/cardrooms/holdem/records'
import { type Card, hiddenCard } from '#games/cardrooms/kit/deck'
import type { Push } from '../../../hub'
import { wholeDeck } from '../deal'
import type { CardTable, TableHouse } from '../House'
import type { Sitter } from '../Sitter'
import { Buyer } from './Buyer'
import { type Choice, choose, draw } from './bots'
import { Fighter, Hand } from './Hand'

const { WAITING, PRE_FLOP, SHOW_DOWN, AFTER_SHOW_DOWN } = PKPhrase
const { CHECK, FOLD } = PKAction

const places = 7
/** In seconds. */
const time = { betweenHands: 3, turn: 14, afterRound: 1, showDown: 7 }

/** A hold'em table. `tick` is called every second. */
export class HoldemTable implements CardTable {
  /**
   * The index is the player's position, and null is an empty place.
   */
  readonly seats: (Sitter | null)[] = Array(places).fill(null)
  private phase: PKPhrase = WAITING
  /**
   * Stays set after the game until the next deal, so `phase` decides whether its cards and pot
   * still count.
   */
  private hand: Hand | null = null
  private handId: number
  private dealer = 0
  /** Seconds until the next step happens by itself. */
  private left = time.betweenHands
  /**
   * True from the question to an accepted answer. It is false during the pauses, even if the hand
   * already has a turn.
   */
  private isAsked = false
  /** The time at which the bot acts. */
  private thinkUntil = 0

  constructor(
    readonly id: number,
    readonly stake: number,
    private readonly house: TableHouse,
    /** Draws the common cards of the next game. */
    private readonly drawBoard = () => draw(wholeDeck, 5),
  ) {
    this.handId = id * 1000
  }

  get sitters(): Sitter[] {
    return this.seats.filter(seat => seat !== null)
  }

  /** True while the player has cards. Then he cannot leave. */
  isPlaying(id: number) {
    return this.phase !== WAITING && this.fighter(id) !== undefined
  }

  /**
   * Needs an empty place. The newcomer gets the whole table, the others only his entry.
   */
  sit(sitter: Sitter) {
    const Position = this.seats.indexOf(null)
    this.seats[Position] = sitter
    const { id: AccountID, chips: Chips } = sitter
    const newcomer = { AccountID, Position, Account: accountOf(sitter), Chips, Status: PlayerStatus.WAITING }
    this.house.tell(viewer => [viewer === sitter.id ? this.joined(viewer) : [MethodHubOnName.PLAYER_JOIN, newcomer]])
  }

  /**
   * Ask isPlaying first: `update` reaches only seated players, so somebody who left during a game
   * would miss his winnings.
   */
  leave(id: number, reason: string) {
    this.house.tell(() => [[MethodHubOnName.PLAYER_LEAVE, id, reason]])
    const place = this.seats.findIndex(seat => seat?.id === id)
    const sitter = this.seats[place]
    this.seats[place] = null
    if (sitter instanceof Buyer) sitter.cashOut()
  }

  joined = (viewer: number): Push => [MethodHubOnName.JOIN_GAME, this.record(viewer)]

  /** During a game nobody can buy chips. */
  buy(buyer: Buyer, amount: number, isRepeated: boolean) {
    // Checked at once, even if delivery must wait. Chips added during a game would be overwritten
    // by the next `update`, which sets the sitter to his fighter's chips.
    buyer.order(amount, this.stake, isRepeated)
    if (this.isPlaying(buyer.id)) buyer.tell('Chip mua thêm sẽ vào bàn khi ván này kết thúc.')
    else this.deliver(buyer)
  }

  act(id: number, action: PKAction, amount: number) {
    const { hand } = this
    if (!hand || !this.isAsked || hand.turn?.id !== id) return false
    const result = hand.act(action, amount)
    // Comes after hand.act, so a refused action leaves the question open and the countdown
    // running.
    this.isAsked = false
    this.update()
    this.house.tell(() => [[MethodHubOnName.NOTIFY_FINISH_ACTIONS, id, result]])
    // The next player is asked immediately. Without one the betting round is over, and `tick`
    // reaches openNext after a short pause.
    if (hand.turn) this.ask()
    else this.left = time.afterRound
    return true
  }

  /** Called every second. */
  tick() {
    this.left--
    const { hand } = this
    const turn = this.isAsked ? hand?.turn : null
    if (hand && turn) {
      const sitter = this.seats.find(seat => seat?.id === turn.id)
      // A bot answers 1 to 4 ticks after the question, since `left` starts at 14 and thinkUntil is
      // between 10 and 13. A person has all 14 ticks before the usual action is taken for him.
      if (sitter?.isBot && this.left <= this.thinkUntil) this.choose(turn.id, choose(hand, turn))
      else if (this.left <= 0) this.choose(turn.id, { action: this.usualAction, amount: 0 })
    } else if (this.left <= 0) this.next()
  }

  record(viewer: number): PokerTable {
    const { hand, phase } = this
    const isRunning = phase !== WAITING
    const ready = this.sitters.filter(({ chips }) => chips > 0)
    return {
      SessionID: this.id,
      MinBet: this.stake,
      CurrentGameLoopID: this.handId,
      CountPlayer: hand?.fighters.length ?? 0,
      IsEnough: ready.length > 1,
      Positions: this.seats.map(seat => seat?.id ?? 0),
      Players: Object.fromEntries(this.sitters.map(sitter => [sitter.id, this.player(sitter, viewer)])),
      GameLoop: {
        Phrase: phase,
        Pot: hand && isRunning ? hand.pot : 0,
        CommunityCards: isRunning ? (hand?.community ?? []).map(cardRecord) : [],
        Dealer: hand?.dealer.id ?? 0,
        CurrentState: this.isAsked ? this.turnState : null,
      },
      ClientElapsed: this.isAsked || phase === SHOW_DOWN ? this.left : 0,
    }
  }

  private deliver(buyer: Buyer) {
    const Star = buyer.deliver()
    this.house.tell(() => [[MethodHubOnName.UPDATE_ACCOUNT, { AccountID: buyer.id, Star }, buyer.chips]])
  }

  private choose(id: number, { action, amount }: Choice) {
    this.act(id, action, amount)
  }

  private next() {
    const { hand, phase } = this
    if (phase === WAITING) this.deal()
    else if (phase === SHOW_DOWN) this.enter(AFTER_SHOW_DOWN, 1)
    else if (phase === AFTER_SHOW_DOWN) {
      // The winners are already paid here and the next deal has not begun, so new chips can be
      // added without being overwritten.
      for (const sitter of this.sitters) if (sitter instanceof Buyer && sitter.refill(this.stake)) this.deliver(sitter)
      this.house.rest()
      this.enter(WAITING, time.betweenHands)
    } else if (hand?.turn) this.ask()
    else this.openNext()
  }

  private deal() {
    const players = this.sitters.filter(({ chips }) => chips > 0)
    // `left` stays at 0 or below, so every further tick tries again until two players have chips.
    if (players.length < 2) return
    this.dealer = this.nextDealer()
    // The common cards are fixed before the deal and removed from the deck, so no card can appear
    // twice.
    const board = this.drawBoard()
    const hands = this.house.deal(
      players,
      2,
      wholeDeck.filter(card => !board.includes(card)),
    )
    const fighters = players.map(({ id, chips }, at) => new Fighter(id, chips, hands[at]!))
    // Hand expects the dealer first. With players in places 0, 2 and 5 and the dealer in place 2,
    // `first` is 1 and the order becomes 2, 5, 0.
    const first = players.indexOf(this.seats[this.dealer]!)
    this.hand = new Hand([...fighters.slice(first), ...fighters.slice(0, first)], this.stake, board)
    // Raised before `update`, so that the blinds are booked under the new game's number. The first
    // game of table 1 is 1001.
    this.handId++
    this.update()
    // Gives 1 second for 2 players, 2 for 3 or 4, and 3 for 5 to 7.
    this.enter(PRE_FLOP, Math.ceil(players.length * 0.4 + 0.1))
  }

  private openNext() {
    const { hand } = this
    if (!hand) return
    hand.next()
    this.update()
    // If nobody can bet any more, `turn` is null and each pause leads straight to the next phase,
    // until the showdown.
    if (hand.phase === SHOW_DOWN) this.enter(SHOW_DOWN, time.showDown)
    else this.enter(hand.phase, hand.turn ? 1 : 2)
  }

  private enter(phase: PKPhrase, seconds: number) {
    // Both fields must be set before the message, because `record` reads them.
    this.phase = phase
    this.left = seconds
    this.house.tell(viewer => [[MethodHubOnName.NOTIFY_CHANGE_PHRASE, this.record(viewer)]])
  }

  private ask() {
    this.isAsked = true
    this.left = time.turn
    this.thinkUntil = time.turn - 1 - Math.floor(Math.random() * 4)
    const state = this.turnState
    this.house.tell(() => [[MethodHubOnName.NOTIFY_START_ACTIONS, this.left, state]])
  }

  /** What happens if the player does nothing. */
  private get usualAction() {
    return this.hand?.actions.some(({ Action }) => Action === CHECK) ? CHECK : FOLD
  }

  private get turnState(): TurnState {
    return {
      AccountID: this.hand?.turn?.id ?? 0,
      DefautAction: this.usualAction,
      Actions: this.hand?.actions ?? [],
    }
  }

  private nextDealer() {
    // Starts after the present dealer and ends with him. From place 5 the order is 6, 0, 1, 2, 3,
    // 4, 5, and the first place with chips is taken.
    const order = this.seats.map((_, at) => (this.dealer + 1 + at) % places)
    return order.find(at => (this.seats[at]?.chips ?? 0) > 0) ?? 0
  }

  private fighter = (id: number) => this.hand?.fighters.find(fighter => fighter.id === id)

  /** Takes the chips of all players from the present game. */
  private update() {
    for (const sitter of this.sitters) {
      // A sitter without cards keeps his chips, so his change is 0. One who had 1000 and whose
      // fighter now has 900 pays -100.
      const chips = this.fighter(sitter.id)?.chips ?? sitter.chips
      sitter.pay(chips - sitter.chips, `#${this.handId}`)
    }
  }

  private player(sitter: Sitter, viewer: number): PokerPlayer {
    const { hand, phase } = this
    const fighter = phase === WAITING ? undefined : this.fighter(sitter.id)
    // Others see his cards only after a contested showdown, and not if he folded. If everybody
    // else gave up, the winner's cards stay hidden.
    const isShown = sitter.id === viewer || (phase >= SHOW_DOWN && hand?.isContested && !fighter?.folded)
    const best = fighter?.best
    // Splits the best five into his own cards and the common ones. `best` is null until a
    // contested game is paid.
    const within = (cards: readonly Card[]) => cards.filter(card => best?.cards.includes(card))
    return {
      Account: accountOf(sitter),
      Chips: sitter.chips,
      Status: fighter ? PlayerStatus.INGAME : PlayerStatus.WAITING,
      Cards: (fighter?.cards ?? []).map(card => cardRecord(isShown ? card : hiddenCard)),
      BetInRound: fighter?.inRound ?? 0,
      TotalBet: fighter?.total ?? 0,
      IsDelear: !!fighter && hand?.dealer === fighter,
      IsFold: fighter?.folded ?? false,
      RegisterLeaveRoom: sitter.isLeaving,
      BestHandInfo: best ? { Name: best.name, CardValues: [within(fighter!.cards), within(hand!.community)] } : null,
      Result: { Revenue: fighter?.revenue ?? 0 },
    }
  }
}

const cardRecord = (card: Card) => ({ OrdinalValue: card })

const accountOf = ({ name, avatar }: Sitter) => ({ Avatar: avatar, ServiceID: 1, NickName: name })

/*
 * Runs rounds of a three-card game at a table of seven seats, where the others bet against one
 * banker. A round goes through begin, takeBets, deal, show, pay and balance; each step plans the
 * next one in the shared schedule, which tick drives, and between rounds offer may put the
 * banker's seat up for sale. Calls from players count only in the phase that allows them and are
 * otherwise refused or ignored. Bets and pot money leave a player's chips at once, and balance
 * gives back what the result leaves him.
 */
import { PlayerStatus } from '#core/config/seats'
import { MethodHubOnName } from '#core/net/methods'
import { pointsOf, recordOf } from '#games/cardrooms/bacay/cards'
import { BCOwnerState, BCState } from '#games/cardrooms/bacay/codes'
import type { BCHand, BCPrizeRow, BCRoomInfo, BCRoomPlayer, BCTimer } from '#games/cardrooms/bacay/records'
import type { Card } from '#games/cardrooms/kit/deck'
import type { Push } from '../../../hub'
import { Refusal, refuse } from '../../../refusal'
import { wholeDeck } from '../deal'
import type { CardTable, TableHouse } from '../House'
import { payable } from '../money'
import { refusals } from '../refusals'
import { Schedule } from '../Schedule'
import type { Sitter } from '../Sitter'
import { worthOf } from './hands'
import { type Player, type SideBet, settle } from './settle'

const { WAITING, BETTING, DEALER, FINISH, ASK_OTHER } = BCState

const places = 7
/** Only the cards from ace to nine are used. */
const lowCards = wholeDeck.filter(card => pointsOf(card) < 10)
/** Seconds. Dealing takes three seconds, and only then can players look at their cards. */
const time = { start: 3, betting: 15, deal: 3, peek: 8, prize: 1, balances: 2, rest: 5, sell: 8, buy: 10 }
/** After this many rounds, a banker is asked whether he wants to sell his seat. */
const term = 4

interface Betting extends Player {
  hasBet: boolean
  hasFlipped: boolean
}

/** A Ba Cây table. Everybody plays against the banker, and others can buy his seat. `tick` is called every second. */
export class BaCayTable implements CardTable {
  readonly seats: (Sitter | null)[] = Array(places).fill(null)
  private readonly schedule = new Schedule()
  private phase: BCState = WAITING
  /**
   * Below 0 until the first round. Then it counts up from the table id times 1000, so table 211
   * starts with round 211000.
   */
  private roundId = -1
  /**
   * Id of the banker, 0 while nobody sits here.
   */
  private owner = 0
  private ownerSince = 0
  /**
   * Who takes part in the present round. Somebody who sits down in the middle of it is in seats
   * but not here, and watches.
   */
  private players = new Map<number, Betting>()
  private sideBets: (SideBet & { accepted: boolean })[] = []
  private timer: BCTimer = { Time: 0, TotalTime: 0 }
  private isForSale = false

  constructor(
    readonly id: number,
    readonly stake: number,
    private readonly house: TableHouse,
  ) {
    this.schedule.after(time.start, () => this.begin())
  }

  /**
   * In WAITING the players are already chosen but may still go, because no money has been taken.
   */
  isPlaying = (id: number) => this.phase !== WAITING && this.players.has(id)

  sit(sitter: Sitter) {
    this.seats[this.seats.indexOf(null)] = sitter
    this.owner ||= sitter.id
    const newcomer: Push = [MethodHubOnName.PLAYER_JOIN, this.playerRecord(sitter, 0)]
    this.house.tell(viewer => [viewer === sitter.id ? this.joined(viewer) : newcomer])
  }

  leave(id: number, reason: string) {
    // Told while the seat is still taken, because tell goes by the seats and the leaving player
    // must hear it too.
    this.house.tell(() => [[MethodHubOnName.PLAYER_LEAVE, id, reason]])
    this.seats[this.seats.findIndex(seat => seat?.id === id)] = null
    // He can leave between the start of the round and the first bet.
    this.players.delete(id)
    if (this.owner !== id) return
    // Comes after both removals, so the leaving player cannot be chosen again. With an empty table
    // it gives 0, and the next one to sit becomes banker.
    this.owner = this.usualOwner
    this.house.tell(() => [[MethodHubOnName.CHANGE_OWNER, this.owner]])
  }

  joined = (viewer: number): Push => [MethodHubOnName.JOIN_GAME, this.room(viewer), this.timer]

  tick() {
    // The clock goes down before the plans run, so a phase that starts in this tick keeps its full
    // time.
    this.timer = { ...this.timer, Time: Math.max(0, this.timer.Time - 1) }
    this.schedule.tick()
  }

  bet(id: number, amount: number) {
    const player = this.betting(id)
    if (id === this.owner || player.hasBet || amount < this.stake || amount > 2 * this.stake) refuse(refusals.bet)
    const told = this.take(player, amount)
    this.house.tell(() => [told])
  }

  challenge(from: number, to: number, amount: number) {
    const isSize = amount === this.stake || amount === 2 * this.stake
    // Two players can have one side bet between them, whoever offered it: after 5 has challenged
    // 8, 8 cannot challenge 5.
    const isKnown = this.sideBets.some(bet => [bet.from, bet.to].includes(from) && [bet.from, bet.to].includes(to))
    if (!this.betting(from).hasBet || !this.players.has(to) || to === this.owner || from === to) refuse(refusals.bet)
    if (!isSize || isKnown) refuse(refusals.bet)
    // Only checks the chips. A side bet takes no money before the result.
    this.afford(from, amount)
    this.sideBets.push({ from, to, amount, accepted: false })
    this.house.tell(() => [[MethodHubOnName.BET_OTHER, from, to, amount]])
    if (this.sitter(to)?.isBot && Math.random() < 0.6) this.soon(2, () => this.accept(to, from))
  }

  accept(id: number, from: number) {
    this.betting(id)
    const bet = this.sideBets.find(one => one.from === from && one.to === id && !one.accepted) ?? refuse(refusals.bet)
    this.afford(id, bet.amount)
    bet.accepted = true
    this.house.tell(() => [[MethodHubOnName.ACCEPTED_BET, from, id, true, bet.amount]])
  }

  feed(id: number) {
    const player = this.betting(id)
    if (player.hasFed || (id !== this.owner && !player.hasBet)) refuse(refusals.bet)
    this.afford(id, this.stake)
    this.sitter(id)?.pay(-this.stake, `(gà) #${this.roundId}`)
    player.hasFed = true
    // Sends the size of the whole pot, so hasFed must be set first: the third feeder at stake 1000
    // makes it 3000.
    this.house.tell(() => [[MethodHubOnName.FEED_CHICKEN, id, this.feeders.length * this.stake]])
  }

  flip(id: number) {
    const player = this.players.get(id)
    if (this.phase !== DEALER || !player) refuse(refusals.late)
    if (player.hasFlipped) return
    player.hasFlipped = true
    this.house.tell(() => [[MethodHubOnName.FLIP_CARDS, id, handRecord(player.hand)]])
  }

  /** The banker's answer to the question whether he sells his seat. */
  sell(id: number, isSold: boolean) {
    if (this.phase !== ASK_OTHER || id !== this.owner || this.isForSale) return
    // Drops the plan that would take silence as a no, and any answer of a bot that is still
    // waiting.
    this.schedule.clear()
    if (!isSold) return this.begin()
    this.isForSale = true
    const seller = this.sitter(id)
    this.house.tell(() => [[MethodHubOnName.ASK_OTHER_TO_BUY, { Time: time.buy }, seller?.name, 0, 1]])
    this.schedule.after(time.buy, () => this.begin())
    const bots = this.sitters.filter(({ id: other, isBot }) => isBot && other !== id)
    // Each bot tries with a chance of one in five, after 1 to 8 seconds, before the 10 seconds of
    // the sale are over.
    for (const bot of bots) if (Math.random() < 0.2) this.soon(time.buy - 2, () => this.buy(bot.id))
  }

  buy(id: number) {
    const buyer = this.sitter(id)
    if (!this.isForSale || !buyer || id === this.owner) refuse(refusals.late)
    // A banker needs 14 stakes, two for each place, so 14000 at stake 1000. The seat itself costs
    // nothing. If the buyer has less, the table is told so and the sale goes on.
    const isRich = buyer.chips >= this.stake * 2 * places
    const told: Push = [MethodHubOnName.BUY_OWNER_SUCCESS, id, buyer.name, 1, isRich ? 1 : 0]
    if (!isRich) return this.house.tell(() => [told])
    this.appoint(id)
    this.house.tell(() => [told, [MethodHubOnName.CHANGE_OWNER, id]])
    this.schedule.clear()
    this.schedule.after(time.rest, () => this.begin())
  }

  private get sitters(): Sitter[] {
    return this.seats.filter(seat => seat !== null)
  }

  private get feeders() {
    return [...this.players.values()].filter(({ hasFed }) => hasFed)
  }

  /**
   * Who becomes banker when nobody has asked for it. It is a bot if there is one, because players come to bet. In a
   * round it is never somebody who only watches.
   */
  private get usualOwner() {
    const { players, sitters } = this
    const able = players.size > 0 ? sitters.filter(({ id }) => players.has(id)) : sitters
    return (able.find(({ isBot }) => isBot) ?? able[0])?.id ?? 0
  }

  private sitter = (id: number) => this.sitters.find(sitter => sitter.id === id)

  private betting(id: number): Betting {
    if (this.phase !== BETTING) refuse(refusals.late)
    return this.players.get(id) ?? refuse(refusals.bet)
  }

  private afford(id: number, amount: number) {
    if ((this.sitter(id)?.chips ?? 0) < amount) refuse(refusals.money)
  }

  private appoint(id: number) {
    this.owner = id
    this.ownerSince = this.roundId
    this.isForSale = false
  }

  /** A bot does something within this many seconds, if it is still allowed then. */
  private soon(seconds: number, run: () => void) {
    // With seconds at 6 the delay is 1 to 6. The state may have changed by then, so a refusal is
    // dropped, but other errors are thrown on.
    this.schedule.after(1 + Math.floor(Math.random() * seconds), () => {
      try {
        run()
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
      }
    })
  }

  private begin() {
    this.schedule.clear()
    this.isForSale = false
    this.players.clear()
    this.sideBets = []
    this.phase = WAITING
    // Players and phase are reset before this, because rest makes people leave: leave then picks a
    // new banker from all seats, not from the old round.
    this.house.rest()
    const { sitters } = this
    if (sitters.length < 2) return this.schedule.after(time.start, () => this.begin())
    const isFirst = this.roundId < 0
    this.roundId = isFirst ? this.id * 1000 : this.roundId + 1
    if (isFirst || !this.sitter(this.owner)) this.appoint(this.usualOwner)
    for (const { id } of sitters)
      this.players.set(id, { id, hand: [], bet: 0, hasBet: false, hasFed: false, hasFlipped: false })
    this.enter(MethodHubOnName.START_GAME, WAITING, time.start)
    this.schedule.after(time.start, () => this.takeBets())
  }

  private takeBets() {
    if (this.players.size < 2) return this.begin()
    this.enter(MethodHubOnName.START_BETTING_TIME, BETTING, time.betting)
    this.schedule.after(time.betting, () => this.deal())
    // Bots bet within 6 seconds, challenge within 4 more and answer within 2 more, so they need 12
    // at most of the 15.
    for (const { id, isBot } of this.sitters) if (isBot) this.soon(6, () => this.playBot(id))
  }

  private playBot(id: number) {
    const steps = Math.floor(Math.random() * 11)
    // From one to two stakes in tenths: with stake 1000 and 3 steps it bets 1300. A refusal here
    // also ends the rest of the bot's plan.
    if (id !== this.owner) this.bet(id, this.stake + (this.stake * steps) / 10)
    if (Math.random() < 0.5) this.soon(4, () => this.feed(id))
    const others = this.sitters.filter(other => other.id !== id && other.id !== this.owner)
    // The index runs over twice the length, so about half the time it finds nobody and the bot
    // makes no challenge.
    const rival = others[Math.floor(Math.random() * others.length * 2)]
    if (id === this.owner || !rival) return
    this.soon(4, () => this.challenge(id, rival.id, this.stake * (Math.random() < 0.7 ? 1 : 2)))
  }

  /**
   * Returns the push instead of sending it, so that deal can send all late bets in one message.
   */
  private take(player: Betting, amount: number): Push {
    this.afford(player.id, amount)
    const sitter = this.sitter(player.id)!
    sitter.pay(-amount, `#${this.roundId}`)
    player.bet = amount
    player.hasBet = true
    return [MethodHubOnName.UPDATE_BETTING, { AccountID: player.id, Star: sitter.chips }, amount]
  }

  private deal() {
    // The player may have lost his money in another game in the meantime.
    for (const { hasBet, id } of this.players.values())
      if (!hasBet && id !== this.owner && this.sitter(id)!.chips < this.stake) this.players.delete(id)
    const players = [...this.players.values()]
    // Players who have not bet take part with the smallest stake.
    const late = players
      .filter(({ hasBet, id }) => !hasBet && id !== this.owner)
      .map(player => this.take(player, this.stake))
    if (late.length > 0) this.house.tell(() => late)
    const sitters = players.map(({ id }) => this.sitter(id)!)
    const hands = this.house.deal(sitters, 3, lowCards)
    for (const [at, player] of players.entries()) player.hand = hands[at]!
    // A pot with one feeder has nobody else's money in it, so he gets his stake back.
    const [lonely, ...more] = this.feeders
    if (lonely && more.length === 0) this.sitter(lonely.id)?.pay(this.stake, `(gà) #${this.roundId}`)
    this.phase = DEALER
    this.timer = { Time: 0, TotalTime: 0 }
    this.house.tell(viewer => [[MethodHubOnName.START_ANIMATION_TIME, this.room(viewer), { Time: time.peek }]])
    // Done after the push above, which still shows him as a feeder. It has to be false before pay,
    // or staked would count money that he already has back.
    if (lonely && more.length === 0) lonely.hasFed = false
    for (const { id, isBot } of sitters)
      if (isBot && Math.random() < 0.7)
        this.schedule.after(time.deal + 1 + Math.floor(Math.random() * 5), () => this.flip(id))
    this.schedule.after(time.deal + time.peek, () => this.show())
  }

  private show() {
    this.schedule.clear()
    // Entering FINISH is what opens every hand, since playerRecord goes by the phase.
    this.enter(MethodHubOnName.SHOW_ALL_RESULT, FINISH, time.prize + time.balances + time.rest)
    this.schedule.after(time.prize, () => this.pay())
  }

  private pay() {
    const owner = this.players.get(this.owner)!
    const others = [...this.players.values()].filter(player => player !== owner)
    const accepted = this.sideBets.filter(bet => bet.accepted)
    const { changes, owner: OwnerText, potWinner } = settle(owner, others, accepted, this.stake)
    /** This money was taken when the bet was placed. */
    const staked = (id: number) => {
      const { bet, hasFed } = this.players.get(id)!
      return bet + (hasFed ? this.stake : 0)
    }
    // What a player can lose is his chips plus what he has already staked.
    const paid = payable(changes, id => (this.sitter(id)?.chips ?? 0) + staked(id))
    // Stakes are already out of the chips, so they are added to the change: after a bet of 1000, a
    // loss of 1000 gives back 0 and a win of 1000 gives back 2000.
    const back = new Map([...paid].map(([id, change]) => [id, change + staked(id)]))
    // Comes after back has been worked out, because staked reads hasFed.
    if (potWinner !== null) for (const player of this.players.values()) player.hasFed = false
    const ResultList = [...this.players.values()].map(
      ({ hand, id }): BCPrizeRow => ({
        AccountId: id,
        Sum: worthOf(hand),
        IsChickenKiller: id === potWinner,
        Change: paid.get(id) ?? 0,
        OwnerText: id === this.owner ? OwnerText : BCOwnerState.NORMAL,
      }),
    )
    this.house.tell(() => [[MethodHubOnName.SHOW_PRIZE, { ResultList }]])
    this.schedule.after(time.balances, () => this.balance(back, OwnerText))
  }

  private balance(paid: ReadonlyMap<number, number>, result: BCOwnerState) {
    for (const [id, amount] of paid) {
      const sitter = this.sitter(id)
      // Chips can shrink in the two seconds since pay, through a game elsewhere, so a loss is cut
      // to what is left.
      sitter?.pay(Math.max(amount, -sitter.chips), `#${this.roundId}`)
    }
    this.house.tell(viewer => [[MethodHubOnName.UPDATE_SESSION, this.room(viewer)]])
    // A banker appointed in round 211000 is tired after round 211004, when the difference reaches
    // 4.
    const isTired = result === BCOwnerState.LOSE_ALL || this.roundId - this.ownerSince >= term
    this.schedule.after(time.rest, () => (isTired && this.sitters.length > 2 ? this.offer() : this.begin()))
  }

  private offer() {
    this.phase = ASK_OTHER
    // The term starts again even if he keeps the seat, or the question would come back after each
    // round.
    this.ownerSince = this.roundId
    const { owner } = this
    this.house.tell(viewer => (viewer === owner ? [[MethodHubOnName.ASK_TO_SELL]] : []))
    this.schedule.after(time.sell, () => this.begin())
    if (this.sitter(owner)?.isBot) this.soon(3, () => this.sell(owner, Math.random() < 0.6))
  }

  private enter(name: MethodHubOnName, phase: BCState, seconds: number) {
    this.phase = phase
    this.timer = { Time: seconds, TotalTime: seconds }
    this.house.tell(viewer => [[name, this.room(viewer), this.timer]])
  }

  private room(viewer: number): BCRoomInfo {
    const players = [...this.players.values()]
    return {
      OwnerID: this.owner,
      Positions: this.seats.map(seat => seat?.id ?? 0),
      MinBet: this.stake,
      SessionID: this.id,
      CurrentGameLoopID: this.roundId,
      Players: Object.fromEntries(this.sitters.map(sitter => [sitter.id, this.playerRecord(sitter, viewer)])),
      GameLoop: {
        Phrase: this.phase,
        BetLogs: Object.fromEntries(players.map(({ bet, id }) => [id, bet])),
        FedChickenLogs: this.feeders.map(({ id }) => id),
      },
    }
  }

  private playerRecord(sitter: Sitter, viewer: number): BCRoomPlayer {
    const { avatar, chips, id, name } = sitter
    const player = this.players.get(id)
    // A hand is open to its owner, after a flip, and from FINISH on. The comparison relies on the
    // order of the numbers in BCState.
    const isOpen = id === viewer || player?.hasFlipped || this.phase >= FINISH
    return {
      Account: { AccountID: id, NickName: name, Avatar: avatar, Star: chips },
      Status: player ? PlayerStatus.INGAME : PlayerStatus.VIEWER,
      Hand: player && isOpen ? handRecord(player.hand) : null,
      FedChicken: player?.hasFed ?? false,
    }
  }
}

const handRecord = (hand: readonly Card[]): BCHand => ({ HandCards: hand.map(recordOf) })

import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { type TableBet, totalsOf } from '#games/tables/kit/bets'
import type { TableRules } from '#games/tables/kit/rules'
import type { SeatRecord } from '#games/tables/kit/seats'
import type { Account } from '../../accounts'
import { anyOf } from '../../chance'
import { text, whole } from '../../fields'
import type { Connection, Hub, Push } from '../../hub'
import { writtenNow } from '../../mails'
import { refuse } from '../../refusal'
import type { ServiceTools } from '../../service'
import { anyLine, type Bot, newBots, seatOf } from './bots'

export interface Round<Result> {
  id: number
  /** The phase, with the number that the server uses. */
  phase: number
  /** Seconds left in the phase. */
  left: number
  result: Result
  bets: readonly TableBet[]
  /** Past results. The newest is the last. */
  past: readonly Result[]
}

/** The messages that each table's server sends in its own form. `TableHouse` sends all others. */
export interface Dialect<Result> {
  /** Sent when a phase begins, and to a player who sits down during a phase. */
  phase(round: Round<Result>, to: Account): readonly Push[]
  /** Sent every second. */
  second?(round: Round<Result>, to: Account): readonly Push[]
  /**
   * Sent after a bet. `isOwn` is true if the message goes to the player who has bet. `total` is the sum of his bets on
   * this gate.
   */
  taken(bet: TableBet, balance: number, isOwn: boolean, total: number): Push | null
  /**
   * What "joinGame" contains besides the account. Only for servers that send the bets on the table with it. `own` has the
   * gates on which the player has bet, and the sum of his bets there.
   */
  joined?(
    round: Round<Result>,
    bets: readonly (readonly object[])[],
    own: readonly (readonly [gate: number, sum: number])[],
  ): readonly unknown[]
  /** Sends past results. The newest is the last in `results`, and `firstId` is the session of the first one. */
  history(results: readonly Result[], firstId: number): Push
}

export interface HouseRules<Result> {
  rules: TableRules<Result>
  /** The name of the game for `force`. */
  game: string
  /** The beginning of the paths for its history and its winners, such as "api/XocDia/". */
  api: string
  /** The phases of a round in their order, with their numbers at the server. */
  phases: readonly { code: number; seconds: number }[]
  draw(): Result
  /** Reads a result that was chosen with `force`. Returns null if it is not a result of this game. */
  forced(order: unknown): Result | null
  /** The prize of a winning gate, as a multiple of the stake. The stake itself is always given back, too. */
  odds(result: Result, gate: number): number
  /** True if this result also pays the table's jackpot. The winners of the round share it. */
  isJackpot?(result: Result): boolean
  dialect: Dialect<Result>
  /** The winners are paid when the phase of the result has lasted for this many seconds. */
  winsAfter?: number
  /** What the player's history contains for a bet, besides session, time and money. */
  play(gate: number, result: Result): object
}

/** A bet in the list of all bets of a past round. */
interface BetRecord {
  CreateTime: string
  UserName: string
  BetSide: number
  Bet: number
  Refund: number
}

interface Play {
  account: number
  record: object
}

/** The win contains its stake, but not the stakes that go back to the player because their gates have not lost. */
interface Pay {
  win: number
  refund: number
}

const refusals = { late: -14, amount: -10 }
const nothing: Pay = { win: 0, refund: 0 }
const seats = 5
const bystanders = 8
const firstId = 1_284_900
const usualWinsAfter = 4
const remembered = 50

/** A live table for all players of the sandbox. Invented players bet there, too. */
export class TableHouse<Result> {
  readonly hub: Hub
  private at = 0
  private left: number
  private id = firstId
  private result: Result
  private bets: TableBet[] = []
  /** What each player gets in this round. It is known as soon as the result is shown. */
  private awards: ReadonlyMap<number, Pay> = new Map()
  /** The part of the jackpot that each winner of this round gets. */
  private share = 0
  /** The number of players that all have been told. */
  private counted = 0
  private past: Result[] = []
  private readonly plays: Play[] = []
  private readonly nextForced
  /** Players who have bet in this round. They are paid also when they have left the table. */
  private readonly bettors = new Set<Account>()
  /** The bets of this round, with times and names. */
  private records: BetRecord[] = []
  private readonly rounds = new Map<number, readonly BetRecord[]>()
  private readonly winners = new Map<string, number>()
  private bots: readonly Bot[]
  private watching: readonly Bot[]

  constructor(
    private readonly house: HouseRules<Result>,
    private readonly tools: ServiceTools,
  ) {
    this.hub = tools.hub(house.rules.hub)
    const isForced = (order: unknown): order is unknown => house.forced(order) !== null
    this.nextForced = tools.results.of(house.game, isForced)
    // All have different names: chat messages are shown at the seats with the name of their sender.
    const people = newBots(seats + bystanders)
    this.bots = people.slice(0, seats)
    this.watching = people.slice(seats)
    this.left = house.phases[0]!.seconds
    this.result = this.nextResult()
    this.past = Array.from({ length: 36 }, () => house.draw())
    for (const bot of [...this.bots, ...this.watching]) this.winners.set(bot.name, 1000 * (bot.id % 97) * 1000)
    this.hub.on(MethodHubName.PLAY_NOW, [], from => this.sit(from))
    this.hub.on(MethodHubName.BET, [whole, whole], (from, amount, gate) => this.bet(from.player, amount, gate))
    this.hub.on(MethodHubName.EXIT_LOBBY, [], from => this.leave(from))
    this.hub.on(MethodHubName.SEND_MESSAGE, [text], (from, words) => this.say(from.player, words))
    const path = (name: string) => `${house.api}${name}`
    tools.get(path('GetHistory'), {}, ({ player }) => this.historyOf(player))
    tools.get(path('GetBigWinner'), {}, () => this.topWinners())
    tools.get(path('GetPlayersNotInGame'), {}, () => this.watching.map(seatOf))
    tools.everySecond(() => this.tick())
  }

  get round(): Round<Result> {
    return {
      id: this.id,
      phase: this.phase.code,
      left: this.left,
      result: this.result,
      bets: this.bets,
      past: this.past,
    }
  }

  /** All bets of a past round. */
  betsOf(session: number) {
    return this.rounds.get(session) ?? []
  }

  private nameOf(id: number) {
    const player = this.players.find(({ info }) => info.AccountID === id)
    return player?.info.AccountName ?? [...this.bots, ...this.watching].find(bot => bot.id === id)?.name ?? 'khach'
  }

  /** The past results. The newest is the last. */
  get results(): readonly Result[] {
    return this.past
  }

  private get phase() {
    return this.house.phases[this.at]!
  }

  /** The phase under the name that the client uses for it, such as "bet". */
  private get kind() {
    return this.house.rules.phases[this.phase.code]
  }

  private get players() {
    const windows = this.hub.connections().filter(({ seat, account }) => seat && account)
    return [...new Set(windows.map(({ account }) => account!))]
  }

  private sit(from: Connection) {
    const { player } = from
    from.seat = true
    const { AccountID, AccountName, AvatarID, Balance } = player.info
    const own: SeatRecord = { AccountID, Account: { NickName: AccountName, Avatar: AvatarID, Balance } }
    const lists = [
      this.bets.map(({ accountId, gate, value }) => ({ AccountID: accountId, BetSide: gate, BetValue: value })),
    ]
    const { dialect } = this.house
    const sums = [...totalsOf(this.bets.filter(({ accountId }) => accountId === AccountID))]
    const more = dialect.joined?.(this.round, lists, sums)
    from.push(MethodHubOnName.JOIN_GAME, { Account: own.Account }, ...(more ?? []))
    from.push(MethodHubOnName.VIP_PLAYERS, this.seated())
    from.push(MethodHubOnName.SUMMARY_PLAYER, this.count)
    from.pushTogether([dialect.history(this.past, this.id - this.past.length)])
    from.pushTogether(dialect.phase(this.round, player))
    if (!more) {
      from.push(
        MethodHubOnName.BET_OF_ACCOUNT,
        sums.map(([BetSide, BetValue]) => ({ BetSide, BetValue })),
      )
      from.push(MethodHubOnName.BET_SESSION, lists)
    }
    for (const other of this.players)
      if (other !== player) this.hub.pushTo(other, MethodHubOnName.VIP_PLAYERS, this.seated())
    return 1
  }

  private get count() {
    return this.bots.length + this.watching.length + this.players.length
  }

  private leave(from: Connection) {
    from.seat = undefined
    const left = from.account?.info.AccountID
    if (left && !this.players.includes(from.account!)) this.pushAll(MethodHubOnName.PLAYER_LEAVE, left, '')
  }

  private seated(): SeatRecord[] {
    const people = this.players.map(({ info }) => ({
      AccountID: info.AccountID,
      Account: { NickName: info.AccountName, Avatar: info.AvatarID, Balance: info.Balance },
    }))
    return [...people, ...this.bots.map(seatOf)]
  }

  private pushAll(...push: Push) {
    for (const player of this.players) this.hub.pushTo(player, ...push)
  }

  private say(player: Account, words: string) {
    if (words.trim())
      this.pushAll(MethodHubOnName.RECEIVE_MESSAGE, player.info.AccountName, words, 0, player.info.AccountID, 1)
  }

  private bet(player: Account, amount: number, gate: number) {
    if (this.kind !== 'bet') refuse(refusals.late)
    const { chips, gameId, gates } = this.house.rules
    if (!chips.includes(amount) || !gates.includes(gate)) refuse(refusals.amount)
    this.tools.ledger.bet(player, amount, gameId, `#${this.id}`)
    this.bettors.add(player)
    this.take({ accountId: player.info.AccountID, gate, value: amount }, player.info.Balance)
    return 1
  }

  private take(bet: TableBet, balance: number) {
    this.bets.push(bet)
    this.records.push({
      CreateTime: writtenNow(),
      UserName: this.nameOf(bet.accountId),
      BetSide: bet.gate,
      Bet: bet.value,
      Refund: 0,
    })
    const total = this.bets
      .filter(({ accountId, gate }) => accountId === bet.accountId && gate === bet.gate)
      .reduce((sum, { value }) => sum + value, 0)
    for (const player of this.players) {
      const push = this.house.dialect.taken(bet, balance, player.info.AccountID === bet.accountId, total)
      if (push) this.hub.pushTo(player, ...push)
    }
  }

  /** Players come and go, and some lose their connection. */
  private tellCount() {
    if (this.count === this.counted) return
    this.counted = this.count
    this.pushAll(MethodHubOnName.SUMMARY_PLAYER, this.count)
  }

  private tick() {
    this.tellCount()
    this.left--
    if (this.left < 1) return this.nextPhase()
    const { second } = this.house.dialect
    if (second) for (const player of this.players) this.hubPushes(player, second(this.round, player))
    if (this.kind === 'bet' && this.left > 2) this.botsBet()
    if (this.kind === 'result' && this.left === this.phase.seconds - (this.house.winsAfter ?? usualWinsAfter))
      this.pay()
    if (Math.random() < 0.04) this.pushAll(MethodHubOnName.RECEIVE_MESSAGE, anyOf(this.bots).name, anyLine(), 0, 0, 1)
  }

  private hubPushes(player: Account, pushes: readonly Push[]) {
    for (const window of this.hub.connections(player)) if (pushes.length > 0) window.pushTogether(pushes)
  }

  private nextPhase() {
    this.at = (this.at + 1) % this.house.phases.length
    this.left = this.phase.seconds
    if (this.at === 0) this.beginRound()
    if (this.kind === 'result') this.awards = this.allAwards()
    for (const player of this.players) this.hubPushes(player, this.house.dialect.phase(this.round, player))
    if (this.at === 0 && Math.random() < 0.3) this.changeBot()
  }

  private beginRound() {
    this.past = [...this.past, this.result].slice(-remembered)
    this.rounds.set(
      this.id,
      this.records.map(record => ({ ...record, Refund: this.refundOf(record.BetSide, record.Bet) })),
    )
    this.records = []
    this.bettors.clear()
    this.rounds.delete(this.id - remembered)
    this.id++
    for (const player of this.players)
      this.hubPushes(player, [this.house.dialect.history(this.past, this.id - this.past.length)])
    this.bets = []
    this.result = this.nextResult()
  }

  private nextResult(): Result {
    const { draw, forced } = this.house
    return forced(this.nextForced()) ?? draw()
  }

  private changeBot() {
    const [gone, ...staying] = this.bots
    const [next, ...others] = this.watching
    if (!gone || !next) return
    this.bots = [...staying, next]
    this.watching = [...others, gone]
    this.pushAll(MethodHubOnName.PLAYER_LEAVE, gone.id, '')
    this.pushAll(MethodHubOnName.VIP_PLAYERS, this.seated())
  }

  private botsBet() {
    const { chips, gates } = this.house.rules
    for (const bot of [...this.bots, anyOf(this.watching)]) {
      if (Math.random() > 0.3) continue
      const value = anyOf(chips.slice(0, 7).filter(chip => chip <= bot.balance))
      if (!value) continue
      bot.balance -= value
      this.take({ accountId: bot.id, gate: anyOf(gates), value }, bot.balance)
    }
  }

  private winOf({ gate, value }: TableBet) {
    const { rules, odds } = this.house
    return rules.winners(this.result).includes(gate) ? Math.floor(value * (1 + odds(this.result, gate))) : 0
  }

  private refundOf(gate: number, value: number) {
    return this.house.rules.refunds?.(this.result).includes(gate) ? value : 0
  }

  private allAwards() {
    const awards = new Map<number, Pay>()
    for (const bet of this.bets) {
      const { win, refund } = awards.get(bet.accountId) ?? nothing
      awards.set(bet.accountId, { win: win + this.winOf(bet), refund: refund + this.refundOf(bet.gate, bet.value) })
    }
    this.share = 0
    const winners = [...awards].filter(([, { win }]) => win > 0).sort(([, a], [, b]) => b.win - a.win)
    const [best] = winners
    if (!best || !this.house.isJackpot?.(this.result)) return awards
    const { gameId } = this.house.rules
    this.share = Math.floor(this.tools.jackpots.empty(gameId, 1) / winners.length)
    for (const [id, pay] of winners) awards.set(id, { ...pay, win: pay.win + this.share })
    this.tools.jackpots.announce(this.nameOf(best[0]), gameId, this.share)
    return awards
  }

  private pay() {
    const { awards } = this
    const { gameId } = this.house.rules
    const wins: { AccountID: number; Award: number; Balance: number }[] = []
    for (const bot of this.bots) this.payBot(bot, awards, wins)
    for (const player of this.bettors) {
      const { AccountID, AccountName } = player.info
      const { win: Award, refund } = awards.get(AccountID) ?? nothing
      this.remember(player)
      if (Award + refund === 0) continue
      this.tools.ledger.refund(player, refund, gameId, `#${this.id}`)
      this.tools.ledger.win(player, Award, gameId, `#${this.id}`)
      this.winners.set(AccountName ?? '', (this.winners.get(AccountName ?? '') ?? 0) + Award)
      wins.push({ AccountID, Award, Balance: player.info.Balance })
      this.hub.pushTo(player, MethodHubOnName.WIN_RESULT, { Award, Balance: player.info.Balance })
    }
    if (wins.length > 0) this.pushAll(MethodHubOnName.WIN_RESULT_VIP, wins)
    for (const player of this.players)
      this.hub.pushTo(player, MethodHubOnName.TOTAL_WIN_MONEY, awards.get(player.info.AccountID)?.win ?? 0)
  }

  private payBot(bot: Bot, awards: ReadonlyMap<number, Pay>, wins: object[]) {
    const { win: Award, refund } = awards.get(bot.id) ?? nothing
    if (Award + refund === 0) return
    bot.balance += Award + refund
    wins.push({ AccountID: bot.id, Award, Balance: bot.balance })
  }

  private remember(player: Account) {
    const own = this.bets.filter(({ accountId }) => accountId === player.info.AccountID)
    // The first winning bet gets the player's part of the jackpot, so that his records add up to what he was paid.
    const first = own.find(bet => this.winOf(bet) > 0)
    for (const bet of own) {
      this.plays.unshift({
        account: bet.accountId,
        record: {
          SessionID: this.id,
          CreateTime: writtenNow(),
          Bet: bet.value,
          Refund: this.refundOf(bet.gate, bet.value),
          Award: this.winOf(bet) + (bet === first ? this.share : 0),
          ...this.house.play(bet.gate, this.result),
        },
      })
    }
  }

  private historyOf(player: Account) {
    const own = this.plays.filter(({ account }) => account === player.info.AccountID)
    return own.slice(0, remembered).map(({ record }) => record)
  }

  private topWinners() {
    const sorted = [...this.winners].sort(([, a], [, b]) => b - a).slice(0, remembered)
    return sorted.map(([name, Award]) => ({ UserName: name, DisplayName: name, ServiceID: 0, Award }))
  }
}

import type { GameId } from '#core/config/games'
import { ConnectionStatus } from '#core/config/seats'
import type { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import type { Card } from '#games/cardrooms/kit/deck'
import type { Account } from '../../accounts'
import { type Field, text, whole } from '../../fields'
import type { Connection, Hub, Push } from '../../hub'
import { refuse } from '../../refusal'
import type { ServiceTools } from '../../service'
import { dealFor, namesCards } from './deal'
import { refusals } from './refusals'
import { bot, person, type Sitter } from './Sitter'

/** What `House` needs from a table. `tick` is called every second. */
export interface CardTable {
  readonly stake: number
  readonly seats: readonly (Sitter | null)[]
  /** Puts somebody on the first free seat. */
  sit(sitter: Sitter): void
  leave(id: number, reason: string): void
  /** True while the player has cards. Then he cannot leave. */
  isPlaying(id: number): boolean
  /** The push "joinGame", for a player who comes or comes back. */
  joined(viewer: number): Push
  tick(): void
}

/** What a table can ask from `House`. */
export interface TableHouse {
  /** Sends pushes to everybody at the table, in one message. They can be different for each viewer. */
  tell(make: (viewer: number) => readonly Push[]): void
  /**
   * Deals this many cards to each player, from `from` or from a whole deck. Hands that the operator has chosen come
   * first.
   */
  deal(players: readonly Sitter[], each: number, from?: readonly Card[]): Card[][]
  /**
   * Call it when the game is over: players who wanted to leave go, and bots come. If the sandbox is lively, bots also
   * leave by themselves.
   */
  rest(): void
}

export interface HouseRules<Table extends CardTable> {
  id: GameId
  /** The game's name for `force`. */
  game: string
  hub: HubName
  /** The smallest balance with which a player can enter, in stakes. */
  least: number
  /** Seconds for which a single player waits for another one, before a bot comes. */
  patience?: number
  open(id: number, stake: number, house: TableHouse): Table
}

const firstTable = 211

/** How many seats bots leave free, so that a second player can sit down. */
const keptFree = 1

/** All tables of a card game, with the players and bots at them. */
export class House<Table extends CardTable> {
  readonly hub: Hub
  private tables: Table[] = []
  private count = 0
  private readonly waited = new WeakMap<Table, number>()
  private readonly nextHands

  constructor(
    private readonly tools: ServiceTools,
    private readonly rules: HouseRules<Table>,
  ) {
    this.hub = tools.hub(rules.hub)
    this.nextHands = tools.results.of(rules.game, areHands)
    tools.everySecond(() => this.tick())
    this.hub.on(MethodHubName.ENTER_LOBBY, [], from => {
      this.resume(from)
      return { AccountID: from.player.info.AccountID }
    })
    this.hub.on(MethodHubName.PLAY_NOW, [whole], (from, stake) => {
      if (this.resume(from)) return 1
      if (stake < 1) refuse(refusals.noRoom)
      if (from.player.info.Balance < stake * rules.least)
        from.push(MethodHubOnName.BUY_MANUAL, 'Số dư không đủ để vào phòng.')
      else this.seat(stake, person(from.player, tools.ledger, rules.id))
      return 1
    })
    this.on(MethodHubName.REGISTER_LEAVE_ROOM, [], (table, sitter) => this.wishToLeave(table, sitter, true))
    this.on(MethodHubName.UNREGISTER_LEAVE_ROOM, [], (table, sitter) => this.wishToLeave(table, sitter, false))
    this.on(MethodHubName.SEND_MESSAGE, [text], (table, { id, name }, words) => {
      if (words.trim()) this.tell(table, () => [[MethodHubOnName.RECEIVE_MESSAGE, name, words, id]])
    })
    this.hub.onClose(({ account }) => {
      if (account && this.hub.connections(account).length === 0) this.connect(account, false)
    })
  }

  /** Handles a call of a player who sits at a table. */
  on<const F extends readonly Field<unknown>[]>(
    method: MethodHubName,
    args: F,
    handle: (
      table: Table,
      sitter: Sitter,
      ...values: { [At in keyof F]: F[At] extends Field<infer T> ? T : never }
    ) => unknown,
  ) {
    this.hub.on(method, args, (from, ...values) => {
      const table = this.tableOf(from.player) ?? refuse(refusals.notSeated)
      return handle(table, sitterOf(table, from.player)!, ...values) ?? 1
    })
  }

  tableOf = (account: Account) => this.tables.find(table => sitterOf(table, account))

  /** Finds a seat, if possible at a table with real players. */
  seat(stake: number, sitter: Sitter) {
    const free = this.tables.filter(table => table.stake === stake && table.seats.includes(null))
    const table = free.find(({ seats }) => seats.some(seat => seat && !seat.isBot)) ?? this.open(stake)
    table.sit(sitter)
  }

  private open(stake: number): Table {
    const table: Table = this.rules.open(firstTable + this.count++, stake, {
      tell: make => this.tell(table, make),
      deal: (...wanted) => this.deal(...wanted),
      rest: () => this.rest(table),
    })
    this.tables.push(table)
    return table
  }

  /** Sends the present state to a player who still has a seat. */
  resume(from: Connection): boolean {
    const table = this.tableOf(from.player)
    if (!table) return false
    this.connect(from.player, true)
    from.push(...table.joined(from.player.info.AccountID))
    return true
  }

  private connect(account: Account, isConnected: boolean) {
    const table = this.tableOf(account)
    const sitter = table && sitterOf(table, account)
    if (!table || !sitter || sitter.isConnected === isConnected) return
    sitter.isConnected = isConnected
    this.tellStatus(table, sitter)
  }

  private wishToLeave(table: Table, sitter: Sitter, isLeaving: boolean) {
    if (isLeaving && !table.isPlaying(sitter.id)) return table.leave(sitter.id, 'Bạn đã rời phòng.')
    if (sitter.isLeaving === isLeaving) return
    sitter.isLeaving = isLeaving
    this.tellStatus(table, sitter)
  }

  private tellStatus(table: Table, { id, isConnected, isLeaving }: Sitter) {
    const { CONNECTED, DISCONNECTED, REGISTER_LEAVE_GAME } = ConnectionStatus
    const status = !isConnected ? DISCONNECTED : isLeaving ? REGISTER_LEAVE_GAME : CONNECTED
    this.tell(table, () => [[MethodHubOnName.UPDATE_CONNECTION_STATUS, id, status]])
  }

  private tick() {
    // Bots do not play alone.
    this.tables = this.tables.filter(table => people(table).length > 0)
    for (const table of this.tables) {
      table.tick()
      this.invite(table)
    }
  }

  /** Adds bots, one after another, while no game is running. */
  private invite(table: Table) {
    const sitting = table.seats.filter(seat => seat !== null)
    const wanted = Math.max(table.seats.length - keptFree, 2)
    if (sitting.length >= wanted || sitting.some(({ id }) => table.isPlaying(id))) return
    const waited = (this.waited.get(table) ?? 0) + 1
    this.waited.set(table, waited)
    if (waited > (this.rules.patience ?? 0)) {
      const names = sitting.map(({ name }) => name)
      table.sit(bot(this.count++, table.stake, names))
    }
  }

  private rest(table: Table) {
    const least = table.stake * this.rules.least
    for (const sitter of table.seats) {
      if (!sitter) continue
      if (sitter.isLeaving || !sitter.isConnected) table.leave(sitter.id, 'Bạn đã rời phòng.')
      else if (sitter.chips < least) table.leave(sitter.id, 'Số dư không đủ để chơi tiếp.')
      else if (this.tools.lively && sitter.isBot && Math.random() < 0.08) table.leave(sitter.id, '')
    }
  }

  private tell(table: Table, make: (viewer: number) => readonly Push[]) {
    for (const { id } of people(table)) {
      const pushes = make(id)
      const account = this.tools.accounts.find(id)
      if (account && pushes.length > 0) for (const window of this.hub.connections(account)) window.pushTogether(pushes)
    }
  }

  private deal(players: readonly Sitter[], each: number, from?: readonly Card[]): Card[][] {
    // The operator chooses hands for real players. When they have gone, bots may still be dealt a last game.
    const isWatched = players.some(({ isBot }) => !isBot)
    return dealFor(players, each, (isWatched && this.nextHands()) || [], from)
  }
}

const areHands = (hands: unknown): hands is string[] => Array.isArray(hands) && hands.every(namesCards)
const people = (table: CardTable) => table.seats.filter(seat => seat !== null && !seat.isBot) as Sitter[]
const sitterOf = (table: CardTable, { info }: Account) => table.seats.find(seat => seat?.id === info.AccountID)

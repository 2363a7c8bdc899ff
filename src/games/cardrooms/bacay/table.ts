import { MethodHubOnName as On } from '#core/net/methods'
import { type Card, hiddenCard } from '../kit/deck'
import { followerOf, seatChanges } from '../kit/follow'
import { type PlayerRecord, type Seated, type Sitter, seatOf, sitterOf, withSeat, withSeats } from '../kit/seats'
import { handOf } from './cards'
import { BCBetSide, type BCOwnerState, BCState } from './codes'
import type { BCHand, BCPrizeRow, BCRoomInfo, BCRoomPlayer, BCTimer } from './records'

/** A bet between the player and another one. */
export interface SideBet {
  size: BCBetSide
  amount: number
  /** `asked`: the other player asks. `asking`: the player waits for an answer. `accepted`: the bet counts. */
  state: 'asked' | 'asking' | 'accepted'
}

export interface Prize {
  /** The points of the hand, as the server writes them. */
  sum: string
  takesPot: boolean
  owner: BCOwnerState
}

export interface Seat extends Sitter {
  /** Against the banker. */
  bet: number
  /** True when the player has paid into the shared pot. */
  hasFed: boolean
  /** Empty before the deal. */
  cards: readonly Card[]
  sideBet: SideBet | null
  prize: Prize | null
}

/**
 * Everything that a Ba Cây table shows: the server's last record with all later pushes. The player's own seat comes
 * first. The others keep their places until they leave.
 */
export interface Table extends Seated<Seat> {
  ownId: number
  tableId: number
  stake: number
  roundId: number
  phase: BCState
  ownerId: number
  pot: number
  /** The countdown at the banker's seat. `endsAt` is a time in milliseconds. */
  timer: { endsAt: number; total: number } | null
}

const { WAITING, BETTING, DEALER, FINISH } = BCState
const unseen = [hiddenCard, hiddenCard, hiddenCard]

const isDealt = (phase: BCState) => phase >= DEALER

const timerOf = ({ Time, TotalTime }: BCTimer, now: number) =>
  TotalTime > 0 ? { endsAt: now + Time * 1000, total: Math.max(Time, TotalTime) } : null

/** The number of players in the pot. One player alone gets his money back when the cards are dealt. */
function feedsOf({ FedChickenLogs, Phrase }: BCRoomInfo['GameLoop']) {
  const count = FedChickenLogs?.length ?? 0
  return isDealt(Phrase) && count < 2 ? 0 : count
}

function cardsOf({ Hand }: BCRoomPlayer): readonly Card[] {
  const cards = handOf(Hand)
  return cards.length > 0 ? cards : unseen
}

const newcomer = (player: PlayerRecord): Seat => ({
  ...sitterOf(player),
  isPlaying: false,
  bet: 0,
  hasFed: false,
  cards: [],
  sideBet: null,
  prize: null,
})

function seatFrom(player: BCRoomPlayer, { GameLoop: game }: BCRoomInfo): Seat {
  const seat = newcomer(player)
  const { isPlaying } = sitterOf(player)
  return {
    ...seat,
    isPlaying,
    bet: Number(game.BetLogs?.[seat.id] ?? 0),
    hasFed: player.FedChicken && feedsOf(game) > 0,
    cards: isPlaying && isDealt(game.Phrase) ? cardsOf(player) : [],
  }
}

/** Reads "joinGame". It can come at any moment of a round. It does not contain side bets. */
export function tableOf(room: BCRoomInfo, timer: BCTimer, ownId: number, now: number): Table {
  const places = room.Positions ?? []
  const others = places.map(Number).filter(id => id > 0 && id !== ownId)
  const ids = [ownId, ...others]
  return {
    ownId,
    ...roundOf(room),
    phase: room.GameLoop.Phrase,
    ownerId: Number(room.OwnerID),
    seats: places.map((_, at) => {
      const player = room.Players[ids[at] ?? 0]
      return player ? seatFrom(player, room) : null
    }),
    timer: timerOf(timer, now),
  }
}

/**
 * The player comes back after a lost connection. "joinGame" tells nothing about side bets and results, so those of the
 * same round are kept, also a side bet that still waits for an answer: the server may count it already.
 */
export function resumed(table: Table, before: Table | null): Table {
  const isSame = before?.tableId === table.tableId && before.roundId === table.roundId
  if (!isSame || table.phase === WAITING) return table
  return withSeats(table, ({ id }) => {
    const was = seatOf(before, id)
    return was ? { change: was.change, prize: was.prize, sideBet: was.sideBet } : {}
  })
}

const roundOf = (room: BCRoomInfo) => ({
  tableId: room.SessionID,
  stake: Number(room.MinBet),
  roundId: room.CurrentGameLoopID,
  pot: feedsOf(room.GameLoop) * room.MinBet,
})

/** A new phase begins. Side bets and results stay until the next round. */
function withRoom(table: Table, room: BCRoomInfo, phase: BCState): Table {
  const told = { ...room, GameLoop: { ...room.GameLoop, Phrase: phase } }
  return withSeats({ ...table, ...roundOf(told), phase }, ({ change, id, isConnected, isLeaving, prize, sideBet }) => {
    const player = room.Players[id]
    if (!player) return {}
    const kept = phase === WAITING ? {} : { change, prize, sideBet }
    return { ...seatFrom(player, told), isConnected, isLeaving, ...kept }
  })
}

/** Side bets between two other players are not shown. */
function withSideBet(table: Table, from: number, to: number, amount: number, isAccepted: boolean): Table {
  const isOwn = Number(from) === table.ownId
  if (!isOwn && Number(to) !== table.ownId) return table
  const size = Number(amount) === table.stake ? BCBetSide.MIN_BET : BCBetSide.MAX_BET
  const state = isAccepted ? 'accepted' : isOwn ? 'asking' : 'asked'
  return withSeat(table, isOwn ? to : from, { sideBet: { size, amount: Number(amount), state } })
}

function withPrize(table: Table, row: BCPrizeRow): Table {
  const prize = { sum: String(row.Sum), takesPot: row.IsChickenKiller, owner: row.OwnerText }
  const shown = withSeat(table, row.AccountId, { prize, change: Math.trunc(Number(row.Change)) })
  return row.IsChickenKiller ? withSeats({ ...shown, pot: 0 }, () => ({ hasFed: false })) : shown
}

/** For pushes with which the server asks or tells the player something. */
const unchanged = (table: Table) => table

/** What each push changes. "joinGame" is not here, because it replaces the whole table. */
export const follow = followerOf<Table>({
  ...seatChanges<Table, PlayerRecord>(newcomer),
  [On.CHANGE_OWNER]: (table, _, id: number) => ({ ...table, ownerId: Number(id) }),
  [On.START_GAME]: (table, now, room: BCRoomInfo, timer: BCTimer) => ({
    ...withRoom(table, room, WAITING),
    ownerId: Number(room.OwnerID),
    timer: timerOf(timer, now),
  }),
  [On.START_BETTING_TIME]: (table, now, room: BCRoomInfo, timer: BCTimer) => ({
    ...withRoom(table, room, BETTING),
    timer: timerOf(timer, now),
  }),
  [On.UPDATE_BETTING]: (table, _, { AccountID, Star }: { AccountID: number; Star: number }, amount: number) =>
    withSeat(table, AccountID, { balance: Star, bet: Number(amount) }),
  [On.BET_OTHER]: (table, _, from: number, to: number, amount: number) => withSideBet(table, from, to, amount, false),
  [On.ACCEPTED_BET]: (table, _, from: number, to: number, isAccepted: boolean, amount: number) =>
    isAccepted ? withSideBet(table, from, to, amount, true) : table,
  [On.FEED_CHICKEN]: (table, _, id: number, pot: number) =>
    withSeats({ ...table, pot }, seat =>
      seat.id === Number(id) ? { hasFed: true, balance: seat.balance - table.stake } : {},
    ),
  /** Other players' cards stay hidden until they turn them, even if the record contains them. */
  [On.START_ANIMATION_TIME]: (table, _, room: BCRoomInfo) =>
    withSeats({ ...withRoom(table, room, DEALER), timer: null }, ({ cards, id }) =>
      id === table.ownId || cards.length === 0 ? {} : { cards: unseen },
    ),
  [On.FLIP_CARDS]: (table, _, id: number, hand: BCHand) => withSeat(table, id, { cards: handOf(hand) }),
  [On.SHOW_ALL_RESULT]: (table, now, room: BCRoomInfo, timer: BCTimer) => ({
    ...withRoom(table, room, FINISH),
    timer: timerOf(timer, now),
  }),
  [On.SHOW_PRIZE]: (table, _, { ResultList }: { ResultList?: BCPrizeRow[] | null }) =>
    (ResultList ?? []).reduce(withPrize, table),
  [On.UPDATE_SESSION]: (table, _, room: BCRoomInfo) => withRoom(table, room, FINISH),
  [On.ASK_TO_SELL]: unchanged,
  [On.ASK_OTHER_TO_BUY]: unchanged,
  [On.BUY_OWNER_SUCCESS]: unchanged,
})

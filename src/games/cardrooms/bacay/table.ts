import { ConnectionStatus, isInGame } from '#core/config/seats'
import { MethodHubOnName } from '#core/net/methods'
import { type Card, hiddenCard } from '../kit/deck'
import { handOf } from './cards'
import { BCBetSide, type BCOwnerState, BCState } from './codes'
import type { BCAccount, BCHand, BCPrizeRow, BCRoomInfo, BCRoomPlayer, BCTimer } from './records'

/** A bet between the player and another one. */
export interface SideBet {
  size: BCBetSide
  amount: number
  /** The other one asks, or the player has asked, or they play for it. */
  state: 'asked' | 'asking' | 'accepted'
}

export interface Prize {
  /** Won or, below 0, lost. */
  change: number
  /** The points of the hand, as the server writes them. */
  sum: string
  takesPot: boolean
  owner: BCOwnerState
}

export interface Seat {
  id: number
  nickName: string
  avatar: number
  balance: number
  /** Plays this round. */
  isPlaying: boolean
  isConnected: boolean
  isLeaving: boolean
  /** Against the banker. */
  bet: number
  /** Has paid for a place in the pot. */
  hasFed: boolean
  /** Empty before the deal. */
  cards: readonly Card[]
  sideBet: SideBet | null
  prize: Prize | null
}

/** All that a Ba Cây table shows. It follows from the server's last record and the pushes since. */
export interface Table {
  ownId: number
  tableId: number
  stake: number
  roundId: number
  phase: BCState
  ownerId: number
  /** The player comes first. The others keep their places until they go. */
  seats: readonly (Seat | null)[]
  pot: number
  /** Runs at the banker's seat; by the clock, in milliseconds. */
  timer: { endsAt: number; total: number } | null
}

const { WAITING, BETTING, DEALER, FINISH } = BCState
const unseen = [hiddenCard, hiddenCard, hiddenCard]

const isDealt = (phase: BCState) => phase >= DEALER

const timerOf = ({ Time, TotalTime }: BCTimer, now: number) =>
  TotalTime > 0 ? { endsAt: now + Time * 1000, total: Math.max(Time, TotalTime) } : null

/** One alone in the pot gets his money back when the cards are dealt. */
const feedsOf = ({ FedChickenLogs, Phrase }: BCRoomInfo['GameLoop']) =>
  isDealt(Phrase) && FedChickenLogs.length < 2 ? 0 : FedChickenLogs.length

function cardsOf({ Hand }: BCRoomPlayer): readonly Card[] {
  const cards = handOf(Hand)
  return cards.length > 0 ? cards : unseen
}

const newcomer = ({ AccountID, Avatar, NickName, Star }: BCAccount): Seat => ({
  id: Number(AccountID),
  nickName: NickName,
  avatar: Avatar,
  balance: Star,
  isPlaying: false,
  isConnected: true,
  isLeaving: false,
  bet: 0,
  hasFed: false,
  cards: [],
  sideBet: null,
  prize: null,
})

function seatOf(player: BCRoomPlayer, { GameLoop: game }: BCRoomInfo): Seat {
  const isPlaying = isInGame(player.Status)
  return {
    ...newcomer(player.Account),
    isPlaying,
    bet: game.BetLogs[player.Account.AccountID] ?? 0,
    hasFed: player.FedChicken && feedsOf(game) > 0,
    cards: isPlaying && isDealt(game.Phrase) ? cardsOf(player) : [],
  }
}

/** "joinGame": the table as the server tells it, at whatever moment. Side bets are between those who were there. */
export function tableOf(room: BCRoomInfo, timer: BCTimer, ownId: number, now: number): Table {
  const others = room.Positions.map(Number).filter(id => id > 0 && id !== ownId)
  const ids = [ownId, ...others]
  return {
    ownId,
    ...roundOf(room),
    phase: room.GameLoop.Phrase,
    ownerId: Number(room.OwnerID),
    seats: room.Positions.map((_, at) => {
      const player = room.Players[ids[at] ?? 0]
      return player ? seatOf(player, room) : null
    }),
    timer: timerOf(timer, now),
  }
}

const roundOf = (room: BCRoomInfo) => ({
  tableId: room.SessionID,
  stake: room.MinBet,
  roundId: room.CurrentGameLoopID,
  pot: feedsOf(room.GameLoop) * room.MinBet,
})

/** A phase begins. Side bets and prizes stay until the next round. */
const withRoom = (table: Table, room: BCRoomInfo, phase: BCState): Table => ({
  ...table,
  ...roundOf(room),
  phase,
  seats: table.seats.map(seat => {
    const player = seat && room.Players[seat.id]
    if (!player) return seat
    const { isConnected, isLeaving, prize, sideBet } = seat
    const told = seatOf(player, { ...room, GameLoop: { ...room.GameLoop, Phrase: phase } })
    return { ...told, isConnected, isLeaving, ...(phase !== WAITING && { prize, sideBet }) }
  }),
})

const withSeat = (table: Table, id: number, changed: (seat: Seat) => Partial<Seat>): Table => ({
  ...table,
  seats: table.seats.map(seat => (seat?.id === Number(id) ? { ...seat, ...changed(seat) } : seat)),
})

/** A bet between two others shows nothing. */
function withSideBet(table: Table, from: number, to: number, amount: number, isAccepted: boolean): Table {
  const isOwn = Number(from) === table.ownId
  if (!isOwn && Number(to) !== table.ownId) return table
  const size = Number(amount) === table.stake ? BCBetSide.MIN_BET : BCBetSide.MAX_BET
  const state = isAccepted ? 'accepted' : isOwn ? 'asking' : 'asked'
  return withSeat(table, isOwn ? to : from, () => ({ sideBet: { size, amount: Number(amount), state } }))
}

function withPrize(table: Table, row: BCPrizeRow): Table {
  const prize: Prize = {
    change: Math.trunc(Number(row.Change)),
    sum: String(row.Sum),
    takesPot: row.IsChickenKiller,
    owner: row.OwnerText,
  }
  const shown = withSeat(table, row.AccountId, () => ({ prize }))
  return row.IsChickenKiller ? emptied(shown) : shown
}

/** The pot has found its winner. */
const emptied = (table: Table): Table => ({
  ...table,
  pot: 0,
  seats: table.seats.map(seat => seat && { ...seat, hasFed: false }),
})

type Change = (table: Table, now: number, ...args: never[]) => Table

/** What each push changes, but "joinGame", which tells all anew. */
export const changes = {
  [MethodHubOnName.PLAYER_JOIN]: (table, _now, { Account }: { Account: BCAccount }) => {
    const free = table.seats.indexOf(null)
    return free < 0 ? table : { ...table, seats: table.seats.with(free, newcomer(Account)) }
  },
  [MethodHubOnName.PLAYER_LEAVE]: (table, _now, id: number) => ({
    ...table,
    seats: table.seats.map(seat => (seat?.id === Number(id) ? null : seat)),
  }),
  [MethodHubOnName.UPDATE_CONNECTION_STATUS]: (table, _now, id: number, status: ConnectionStatus) =>
    withSeat(table, id, ({ isLeaving }) => ({
      isConnected: status !== ConnectionStatus.DISCONNECTED,
      isLeaving: status === ConnectionStatus.DISCONNECTED ? isLeaving : status === ConnectionStatus.REGISTER_LEAVE_GAME,
    })),
  [MethodHubOnName.CHANGE_OWNER]: (table, _now, id: number) => ({ ...table, ownerId: Number(id) }),
  [MethodHubOnName.START_GAME]: (table, now, room: BCRoomInfo, timer: BCTimer) => ({
    ...withRoom(table, room, WAITING),
    ownerId: Number(room.OwnerID),
    timer: timerOf(timer, now),
  }),
  [MethodHubOnName.START_BETTING_TIME]: (table, now, room: BCRoomInfo, timer: BCTimer) => ({
    ...withRoom(table, room, BETTING),
    timer: timerOf(timer, now),
  }),
  [MethodHubOnName.UPDATE_BETTING]: (table, _now, { AccountID, Star }: BCAccount, amount: number) =>
    withSeat(table, AccountID, () => ({ balance: Star, bet: Number(amount) })),
  [MethodHubOnName.BET_OTHER]: (table, _now, from: number, to: number, amount: number) =>
    withSideBet(table, from, to, amount, false),
  [MethodHubOnName.ACCEPTED_BET]: (table, _now, from: number, to: number, isAccepted: boolean, amount: number) =>
    isAccepted ? withSideBet(table, from, to, amount, true) : table,
  [MethodHubOnName.FEED_CHICKEN]: (table, _now, id: number, pot: number) => ({
    ...withSeat(table, id, ({ balance }) => ({ hasFed: true, balance: balance - table.stake })),
    pot,
  }),
  /** The others' cards are seen when they turn them, whatever the record knows. */
  [MethodHubOnName.START_ANIMATION_TIME]: (table, _now, room: BCRoomInfo) => {
    const dealt = withRoom(table, room, DEALER)
    const seats = dealt.seats.map(seat =>
      seat && seat.id !== table.ownId && seat.cards.length > 0 ? { ...seat, cards: unseen } : seat,
    )
    return { ...dealt, seats, timer: null }
  },
  [MethodHubOnName.FLIP_CARDS]: (table, _now, id: number, hand: BCHand) =>
    withSeat(table, id, () => ({ cards: handOf(hand) })),
  [MethodHubOnName.SHOW_ALL_RESULT]: (table, now, room: BCRoomInfo, timer: BCTimer) => ({
    ...withRoom(table, room, FINISH),
    timer: timerOf(timer, now),
  }),
  [MethodHubOnName.SHOW_PRIZE]: (table, _now, { ResultList }: { ResultList: BCPrizeRow[] }) =>
    ResultList.reduce(withPrize, table),
  [MethodHubOnName.UPDATE_SESSION]: (table, _now, room: BCRoomInfo) => withRoom(table, room, FINISH),
} satisfies Partial<Record<MethodHubOnName, Change>>

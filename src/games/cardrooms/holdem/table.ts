import { isInGame, PlayerStatus } from '#core/config/seats'
import { MethodHubOnName as On } from '#core/net/methods'
import { Tool } from '#core/tool'
import { replaced } from '#games/kit/replaced'
import type { Card } from '../kit/deck'
import { followerOf } from '../kit/follow'
import {
  connectionOf,
  type Seated,
  type Sitter,
  seatOf,
  seatOrder,
  type Turn,
  turnOf,
  withoutSeat,
  withSeat,
} from '../kit/seats'
import { PKAction, PKPhrase } from './codes'
import type {
  AllowedAction,
  FinishedAction,
  PokerAccount,
  PokerNewcomer,
  PokerPlayer,
  PokerTable,
  TurnState,
} from './records'

/** `balance` is the number of chips at the table. `change` is what the player has won or lost in this hand. */
export interface Seat extends Sitter {
  /** Empty when the player has no cards or has given up. */
  cards: readonly Card[]
  /** The chips that the player has bet in this round. */
  bet: number
  isFolded: boolean
  isDealer: boolean
  /** The kind of the hand, and the player's cards that belong to it. It is 0 when hands were not compared. */
  result: { hand: number; cards: readonly Card[] } | null
}

/** Everything that a hold'em table shows: the server's last record with all later pushes. */
export interface Table extends Seated<Seat> {
  ownId: number
  /** The player's seat in the server's order. */
  ownPlace: number
  tableId: number
  stake: number
  handId: number
  phase: PKPhrase
  /** True when there are enough players for the next hand. */
  isEnough: boolean
  pot: number
  community: readonly Card[]
  /** The common cards that belong to a winning hand. */
  lit: readonly Card[]
  turn: Turn | null
  /** What the player whose turn it is may do, with the smallest and largest amounts. */
  allowed: readonly AllowedAction[]
  /** The time at which the result disappears, in milliseconds. */
  resultEndsAt: number
}

const { WAITING, SHOW_DOWN, AFTER_SHOW_DOWN } = PKPhrase
/** The ring around a face is full when this many seconds are left. */
const wholeTurn = 14

export const isOver = (phase: PKPhrase) => phase === SHOW_DOWN || phase === AFTER_SHOW_DOWN

const ordinals = (cards: PokerPlayer['Cards']): Card[] => (cards ?? []).map(card => card.OrdinalValue)

const newcomer = (id: number | string, { Avatar, NickName, ServiceID }: PokerAccount, chips: number): Seat => ({
  id: Number(id),
  nickName: NickName ?? '',
  serviceId: ServiceID ?? 0,
  avatar: Avatar,
  balance: chips,
  isPlaying: false,
  isConnected: true,
  isLeaving: false,
  change: 0,
  cards: [],
  bet: 0,
  isFolded: false,
  isDealer: false,
  result: null,
})

/** Players with cards take part, even if their status is still that of the last hand. */
const takesPart = ({ Cards, Status }: PokerPlayer) =>
  isInGame(Status) || ((Cards?.length ?? 0) > 0 && String(Status) !== PlayerStatus.VIEWER)

function seatFrom(id: number, player: PokerPlayer, phase: PKPhrase): Seat {
  const seat = { ...newcomer(id, player.Account, player.Chips), isLeaving: player.RegisterLeaveRoom }
  if (phase === WAITING || !takesPart(player)) return seat
  const { BestHandInfo: best, IsDelear, IsFold, Result } = player
  const played = { ...seat, isPlaying: true, isDealer: IsDelear, isFolded: IsFold }
  const cards = IsFold ? [] : ordinals(player.Cards)
  if (!isOver(phase)) return { ...played, cards, bet: player.BetInRound }
  const result = { hand: best?.Name ?? 0, cards: best?.CardValues?.[0] ?? [] }
  return { ...played, cards, change: Result?.Revenue ?? 0, result }
}

const allowedFrom = ({ Action, Min, Max }: AllowedAction): AllowedAction => ({
  Action,
  Min: Tool.amountOf(Min) ?? 0,
  Max: Tool.amountOf(Max) ?? 0,
})

const withTurn = (table: Table, seconds: number, turn: TurnState | null | undefined, now: number): Table => ({
  ...table,
  turn: turn && seconds > 0 ? turnOf(turn.AccountID, [], seconds, now, wholeTurn) : null,
  allowed: (turn?.Actions ?? []).map(allowedFrom),
})

/** Reads "joinGame". It can come at any moment of a game. */
export function tableOf(record: PokerTable, ownId: number, now: number): Table {
  const { ClientElapsed, GameLoop: game, Players } = record
  const phase = game.Phrase
  const winners = isOver(phase) ? Object.values(Players).filter(({ Result }) => (Result?.Revenue ?? 0) > 0) : []
  const table: Table = {
    ownId,
    ownPlace: Math.max((record.Positions ?? []).map(Number).indexOf(ownId), 0),
    tableId: record.SessionID,
    stake: record.MinBet,
    handId: record.CurrentGameLoopID,
    phase,
    isEnough: record.IsEnough,
    seats: seatOrder(record.Positions, ownId).map(id => {
      const player = Players[id]
      return id > 0 && player ? seatFrom(id, player, phase) : null
    }),
    pot: phase === WAITING ? 0 : game.Pot,
    community: phase === WAITING ? [] : ordinals(game.CommunityCards).filter(card => card >= 0),
    lit: winners.flatMap(({ BestHandInfo }) => BestHandInfo?.CardValues?.[1] ?? []),
    turn: null,
    allowed: [],
    resultEndsAt: phase === SHOW_DOWN ? now + ClientElapsed * 1000 : 0,
  }
  return withTurn(table, ClientElapsed, isOver(phase) ? null : game.CurrentState, now)
}

/**
 * A new phase begins. Its record tells nothing new about seats and turns, for which there are other pushes. It can still
 * contain the last turn.
 */
function withPhase(table: Table, record: PokerTable, now: number): Table {
  const ids = table.seats.map(seat => seat?.id ?? 0)
  const { ownId, ownPlace, tableId } = table
  const next = { ...tableOf({ ...record, Positions: ids }, ownId, now), ownPlace, tableId }
  const isBetting = next.phase !== WAITING && !isOver(next.phase)
  return { ...next, turn: isBetting ? table.turn : null, allowed: isBetting ? table.allowed : [] }
}

/** Counts the players again after one has come or left. */
const counted = (table: Table): Table => ({ ...table, isEnough: table.seats.filter(seat => seat).length > 1 })

function withAction(table: Table, id: number, { Action, Amount, BetInRound }: FinishedAction): Table {
  const seat = seatOf(table, id)
  if (!seat) return table
  const code = Number(Action)
  const acted = withSeat(table, id, {
    balance: code === PKAction.ALL_IN ? 0 : seat.balance - Amount,
    bet: BetInRound,
    ...(code === PKAction.FOLD && { isFolded: true, cards: [] }),
  })
  return table.turn?.id === seat.id ? { ...acted, turn: null, allowed: [] } : acted
}

/** What each push changes. "joinGame" is not here, because it replaces the whole table. */
export const follow = followerOf<Table>({
  [On.NOTIFY_CHANGE_PHRASE]: (table, now, record: PokerTable) => withPhase(table, record, now),
  [On.START_ACTION_TIMER]: (table, now, record: PokerTable, _unread: unknown, phase = record.GameLoop.Phrase) =>
    withPhase(table, { ...record, GameLoop: { ...record.GameLoop, Phrase: Number(phase) as PKPhrase } }, now),
  [On.PLAYER_JOIN]: (table, _, { Account, AccountID, Chips, Position = 0 }: PokerNewcomer) => {
    const { length } = table.seats
    const place = (Position - table.ownPlace + length) % length
    return counted({ ...table, seats: replaced(table.seats, place, newcomer(AccountID, Account, Chips)) })
  },
  [On.PLAYER_LEAVE]: (table, _, id: number) => counted(withoutSeat(table, id)),
  [On.NOTIFY_START_ACTIONS]: (table, now, seconds: number, turn: TurnState) => withTurn(table, seconds, turn, now),
  [On.NOTIFY_FINISH_ACTIONS]: (table, _, id: number, action: FinishedAction) => withAction(table, id, action),
  [On.UPDATE_ACCOUNT]: (table, _, { AccountID }: { AccountID: number }, chips: number) =>
    withSeat(table, AccountID, { balance: chips }),
  [On.UPDATE_CONNECTION_STATUS]: (table, _, id: number, status: number) => withSeat(table, id, connectionOf(status)),
})

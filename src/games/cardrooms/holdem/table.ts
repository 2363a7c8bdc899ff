import { isInGame } from '#core/config/seats'
import { PKAction, PKPhrase } from './codes'
import type { AllowedAction, FinishedAction, PokerNewcomer, PokerPlayer, PokerTable, TurnState } from './records'

export interface SeatResult {
  /** Won or, below 0, lost in the hand. */
  revenue: number
  /** What the hand is worth, 0 when it was not compared. */
  hand: number
  /** The player's cards that belong to it. */
  cards: readonly number[]
}

export interface Seat {
  id: number
  nickName: string
  serviceId?: number | undefined
  avatar: number
  chips: number
  /** Plays the running hand. */
  isPlaying: boolean
  /** Ordinals; below 0 a card that nobody shows. Empty without cards, and after giving up. */
  cards: readonly number[]
  /** Lies before the player until the round ends. */
  bet: number
  isFolded: boolean
  isDealer: boolean
  isLeaving: boolean
  result: SeatResult | null
}

export interface Turn {
  id: number
  /** By the clock, in milliseconds. */
  endsAt: number
  actions: readonly AllowedAction[]
}

/** All that a hold'em table shows. It follows from the server's last record and the pushes since. */
export interface Table {
  tableId: number
  stake: number
  handId: number
  phase: PKPhrase
  /** Enough players sit here for the next hand. */
  isEnough: boolean
  /** In the server's order. */
  seats: readonly (Seat | null)[]
  pot: number
  community: readonly number[]
  /** Common cards of the hands that won. */
  highlighted: readonly number[]
  turn: Turn | null
}

const { WAITING, SHOW_DOWN, AFTER_SHOW_DOWN } = PKPhrase

export const isOver = (phase: PKPhrase) => phase === SHOW_DOWN || phase === AFTER_SHOW_DOWN

const ordinals = (cards: readonly { OrdinalValue: number }[]) => cards.map(card => card.OrdinalValue)

function seatOf(id: number, player: PokerPlayer, phase: PKPhrase): Seat {
  const { Account, BestHandInfo: best } = player
  const isPlaying = phase !== WAITING && isInGame(player.Status)
  const isFolded = isPlaying && player.IsFold
  return {
    id,
    nickName: Account.NickName,
    serviceId: Account.ServiceID,
    avatar: Account.Avatar,
    chips: player.Chips,
    isPlaying,
    cards: isPlaying && !isFolded ? ordinals(player.Cards) : [],
    bet: isPlaying && !isOver(phase) ? player.BetInRound : 0,
    isFolded,
    isDealer: phase !== WAITING && player.IsDelear,
    isLeaving: player.RegisterLeaveRoom,
    result:
      isPlaying && isOver(phase)
        ? { revenue: player.Result?.Revenue ?? 0, hand: best?.Name ?? 0, cards: best?.CardValues?.[0] ?? [] }
        : null,
  }
}

const turnOf = (seconds: number, { AccountID, Actions }: TurnState, now: number): Turn => ({
  id: Number(AccountID),
  endsAt: now + seconds * 1000,
  actions: Actions ?? [],
})

/** "joinGame": the table as the server tells it, at whatever moment. */
export function tableOf(record: PokerTable, now: number): Table {
  const { GameLoop: game, Players, ClientElapsed } = record
  const phase = game.Phrase
  const players = Object.entries(Players)
  const isRunning = phase !== WAITING
  const winners = isOver(phase) ? players.filter(([, { Result }]) => (Result?.Revenue ?? 0) > 0) : []
  const turn = game.CurrentState
  return {
    tableId: record.SessionID,
    stake: record.MinBet,
    handId: record.CurrentGameLoopID,
    phase,
    isEnough: record.IsEnough,
    seats: record.Positions.map(id => {
      const player = Players[id]
      return Number(id) > 0 && player ? seatOf(Number(id), player, phase) : null
    }),
    pot: isRunning ? game.Pot : 0,
    community: isRunning ? ordinals(game.CommunityCards).filter(card => card >= 0) : [],
    highlighted: winners.flatMap(([, { BestHandInfo }]) => BestHandInfo?.CardValues?.[1] ?? []),
    turn:
      !isOver(phase) && turn && Number(turn.AccountID) > 0 && ClientElapsed > 0
        ? turnOf(ClientElapsed, turn, now)
        : null,
  }
}

/** "notifyChangePhrase". Who sits where is told by those who come and go. */
export const withPhase = (table: Table, record: PokerTable, now: number): Table =>
  tableOf({ ...record, Positions: table.seats.map(seat => seat?.id ?? 0), SessionID: table.tableId }, now)

const withSeat = (table: Table, id: number, change: (seat: Seat) => Partial<Seat>): Table => ({
  ...table,
  seats: table.seats.map(seat => (seat?.id === Number(id) ? { ...seat, ...change(seat) } : seat)),
})

/** "playerJoin" */
export const withNewcomer = (table: Table, { AccountID, Position, Account, Chips }: PokerNewcomer): Table => ({
  ...table,
  seats: table.seats.with(Position, {
    id: Number(AccountID),
    nickName: Account.NickName,
    serviceId: Account.ServiceID,
    avatar: Account.Avatar,
    chips: Chips,
    isPlaying: false,
    cards: [],
    bet: 0,
    isFolded: false,
    isDealer: false,
    isLeaving: false,
    result: null,
  }),
})

/** "playerLeave" */
export const without = (table: Table, id: number): Table => ({
  ...table,
  seats: table.seats.map(seat => (seat?.id === Number(id) ? null : seat)),
})

/** "notifyStartActions" */
export const withTurn = (table: Table, seconds: number, turn: TurnState, now: number): Table => ({
  ...table,
  turn: turnOf(seconds, turn, now),
})

/** "notifyFinishActions" */
export function withAction(table: Table, id: number, { Action, Amount, BetInRound }: FinishedAction): Table {
  const isFold = Number(Action) === PKAction.FOLD
  const isAllIn = Number(Action) === PKAction.ALL_IN
  const acted = withSeat(table, id, ({ chips, cards }) => ({
    chips: isAllIn ? 0 : chips - Amount,
    bet: BetInRound,
    isFolded: isFold,
    cards: isFold ? [] : cards,
  }))
  return { ...acted, turn: table.turn?.id === Number(id) ? null : table.turn }
}

/** "updateAccount": chips were bought. */
export const withChips = (table: Table, id: number, chips: number) => withSeat(table, id, () => ({ chips }))

/** "updateConnectionStatus" */
export const withLeaving = (table: Table, id: number, isLeaving: boolean) => withSeat(table, id, () => ({ isLeaving }))

/** Seats as the player sees them: the own one first, then clockwise. */
export function seatsFrom<S extends { id: number }>(seats: readonly (S | null)[], ownId: number): (S | null)[] {
  const own = Math.max(
    0,
    seats.findIndex(seat => seat?.id === ownId),
  )
  return seats.map((_, at) => seats[(at + own) % seats.length] ?? null)
}

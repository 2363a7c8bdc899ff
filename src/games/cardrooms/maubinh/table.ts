import { isInGame } from '#core/config/seats'
import { MethodHubOnName as On } from '#core/net/methods'
import { type Card, cardsOf } from '../kit/deck'
import { followerOf, seatChanges } from '../kit/follow'
import { type HostedTable, headOf } from '../kit/hostedTable'
import { type Sitter, seatOf, seatOrder, seatsFrom, sitterOf, turnOf, withSeat, withSeats } from '../kit/seats'
import { MB_ACTIONS_NAME as Action, type MB_SORT_CHI, MB_RESULT_TYPES as Type } from './codes'
import type {
  CheckArgs,
  GameRecord,
  MauBinhPlayer,
  Players,
  ResultRecord,
  RoomRecord,
  StepEntry,
  TimerRecord,
} from './records'

export interface Seat extends Sitter {
  /** Thirteen cards, line by line. Other players' cards are hidden. The list is empty between games. */
  cards: readonly Card[]
  /** Has confirmed the arrangement. */
  isReady: boolean
  isMisarranged: boolean
  /** The kind of hand that has won at once, or NORMAL. */
  special: Type
}

/** What the server says of the player's arrangement. */
export interface Check {
  cards: readonly Card[]
  lines: readonly Type[]
  state: MB_SORT_CHI
  lit: readonly Card[]
}

/** The comparison, step by step. */
export interface Comparison {
  /** A time in milliseconds. */
  startedAt: number
  steps: readonly StepEntry[]
  /** True when a dealt hand has won at once. */
  hasInstantWin: boolean
}

export type Phase = 'waiting' | 'arranging' | 'laidDown'

/** Everything that a Mậu Binh table shows: the server's last record with all later pushes. */
export interface Table extends HostedTable<Seat> {
  phase: Phase
  /** A time in milliseconds. It is 0 when the player came too late to arrange his cards. */
  layDownAt: number
  check: Check | null
  comparison: Comparison | null
}

/** With so few seconds left, the player is not asked to arrange his cards. */
const tooLate = 5

const seatOfPlayer = (player: MauBinhPlayer): Seat => ({
  ...sitterOf(player),
  cards: cardsOf(player.BaiRac),
  isReady: false,
  ...resultOf(player),
})

const resultOf = ({ BinhLung, MauBinhToiTrang, Money }: MauBinhPlayer) => ({
  isMisarranged: BinhLung ?? false,
  special: MauBinhToiTrang ?? Type.NORMAL,
  change: Money ?? 0,
})

const noResult = { isMisarranged: false, special: Type.NORMAL, change: 0 } as const

function phaseOf({ AllowedActions, Time }: TimerRecord): Phase {
  if (!AllowedActions?.includes(Action.KET_THUC)) return 'waiting'
  return Time > 0 ? 'arranging' : 'laidDown'
}

/** Reads "joinGame". It can come at any moment of a game. */
export function tableOf(room: RoomRecord, timer: TimerRecord, ownId: number, now: number): Table {
  const phase = phaseOf(timer)
  const isArranging = phase === 'arranging'
  return {
    ...headOf(room, ownId),
    phase,
    seats: seatsFrom(seatOrder(room.Positions, ownId), room.Players, seatOfPlayer),
    layDownAt: isArranging && timer.Time > tooLate ? now + timer.Time * 1000 : 0,
    check: null,
    comparison: phase === 'laidDown' ? { startedAt: now, steps: [], hasInstantWin: false } : null,
    turn: phase === 'waiting' ? turnOf(timer.AccountID, timer.AllowedActions, timer.Time, now, timer.TotalTime) : null,
  }
}

const cleared = (table: Table): Table =>
  withSeats(
    { ...table, phase: 'waiting', layDownAt: 0, check: null, comparison: null, turn: null },
    (): Partial<Seat> => ({ ...noResult, cards: [], isReady: false, isPlaying: false }),
  )

/** What each push changes. Other pushes change nothing on the table. */
export const follow = followerOf<Table>({
  ...seatChanges<Table, MauBinhPlayer>(seatOfPlayer),

  [On.START_GAME]: (table, now, { CurrentGameLoopID, GameLoop, MinBet, Players }: GameRecord) => {
    const layDownAt = now + GameLoop.Elapsed * 1000
    const dealt: Table = { ...cleared(table), phase: 'arranging', gameId: CurrentGameLoopID, stake: MinBet, layDownAt }
    return withSeats(dealt, ({ id }) => {
      const player = Players[id]
      if (!player) return {}
      // The status can still be that of the last game.
      const cards = cardsOf(player.BaiRac)
      return { isPlaying: cards.length > 0 || isInGame(player.Status), cards }
    })
  },

  [On.START_ACTION_TIMER]: (table, now, id: number, seconds: number, actions: number[]) => ({
    ...(actions.includes(Action.START_GAME) ? cleared(table) : table),
    turn: turnOf(id, actions, seconds, now),
  }),

  [On.CHECK_SORT_CHI]: (table, _, ...[, , lines, state, cards]: CheckArgs) => {
    const check = {
      cards: cardsOf(cards),
      lines,
      state,
      lit: cardsOf(cards.filter(({ HighLight }) => HighLight)),
    }
    return { ...withSeat(table, table.ownId, { cards: check.cards }), check }
  },

  [On.FINISH_GAME]: (table, _, id: number) => withSeat(table, id, { isReady: true }),

  [On.HA_BAI]: (table, _, { Players }: { Players: Players }) =>
    withSeats({ ...table, phase: 'laidDown', layDownAt: 0, check: null }, ({ id }) => {
      const player = Players[id]
      return { isReady: false, ...(player?.BaiRac?.length && { cards: cardsOf(player.BaiRac) }) }
    }),

  [On.SHOW_RESULT]: (table, now, { GameLoop, Players }: ResultRecord) => {
    const { SessionResulted, ToiTrang } = GameLoop
    const comparison = { startedAt: now, steps: SessionResulted.MauBinhResultList ?? [], hasInstantWin: ToiTrang > 0 }
    return withSeats({ ...table, comparison }, ({ id }) => (Players[id] ? resultOf(Players[id]) : {}))
  },

  /** The money can be booked while the hands are still compared. Then the result stays until the player has seen it. */
  [On.UPDATE_ACCOUNT]: (table, now) => (table.comparison && isSeen(table.comparison, now) ? cleared(table) : table),

  [On.UPDATE_GAME_SESSION]: (table, _, _unread: unknown, { Players }: { Players: Players }) =>
    withSeats(table, ({ balance, id }) => ({ balance: Players[id]?.Account.Star ?? balance })),
})

export const ownSeat = (table: Table) => seatOf(table, table.ownId)

/** How long a step is shown, in seconds, and the title of each step. */
const stepTime = 5
const titles = ['CHI 1', 'CHI 2', 'CHI 3', 'SO 3 CHI']

const countSteps = ({ steps }: Comparison) => {
  const has = (step: number) => steps.some(({ Index }) => Index === step)
  return !has(1) ? 0 : has(4) ? 4 : 3
}

const stepsBegun = ({ startedAt }: Comparison, now: number) => Math.floor((now - startedAt) / 1000 / stepTime) + 1

/** The step of the comparison that is shown now. It is 0 when the whole result is shown. */
export function stepAt(comparison: Comparison, now: number): number {
  const step = stepsBegun(comparison, now)
  return step > countSteps(comparison) ? 0 : step
}

/** True when the whole result has been shown as long as a step. */
const isSeen = (comparison: Comparison, now: number) => stepsBegun(comparison, now) > countSteps(comparison) + 1

/** The title above the table. */
export function titleOf({ layDownAt, phase }: Pick<Table, 'layDownAt' | 'phase'>, step: number): string {
  if (phase === 'laidDown') return titles[step - 1] ?? 'KẾT QUẢ'
  return layDownAt > 0 ? 'XẾP BÀI' : 'CHỜ VÁN MỚI'
}

import { isInGame } from '#core/config/seats'
import { MethodHubOnName as On } from '#core/net/methods'
import { byOrder, type Card, type CardRecord, cardsOf } from '../kit/deck'
import { followerOf, seatChanges } from '../kit/follow'
import { type HostedTable, headOf } from '../kit/hostedTable'
import { type Sitter, seatOf, seatOrder, seatsFrom, sitterOf, turnOf, withSeat, withSeats } from '../kit/seats'
import { type TLMN_TOI_TRANG_TYPE, TLMNActionName, type TLMNResultFamily, TLMNResultTypes } from './codes'
import type { BestPlay } from './hand/companions'
import type {
  GameLoop,
  GameRecord,
  PlayEntry,
  Players,
  PlayRecord,
  ResultRow,
  RoomRecord,
  TienLenPlayer,
  TurnRecord,
} from './records'

export interface Seat extends Sitter {
  /** Cards in the hand. */
  count: number
  /** The cards that were left in the hand at the end of the game. */
  cards: readonly Card[]
  hasPassed: boolean
  result: { family: TLMNResultFamily; dealt: TLMN_TOI_TRANG_TYPE; penalties: readonly Card[] } | null
}

export interface TablePlay {
  id: number
  cards: readonly Card[]
  type: TLMNResultTypes
  /** True when the round is over. Then the cards lie face down. */
  isClosed: boolean
}

export type Phase = 'waiting' | 'playing' | 'result'

/** Everything that a Tiến Lên table shows: the server's last record with all later pushes. */
export interface Table extends HostedTable<Seat> {
  phase: Phase
  /** The player's own cards, in their order. */
  hand: readonly Card[]
  /** Oldest first. */
  plays: readonly TablePlay[]
  /** The play that the player has to beat. It is null for a single ordinary card, for which nothing is suggested. */
  best: BestPlay | null
  /** Cards that may be played out of turn. */
  offer: readonly Card[] | null
}

/** The phase numbers differ between servers, so cards and results are read instead. */
function phaseOf({ GameLoop: game, Players }: RoomRecord, { State }: TurnRecord): Phase {
  if (game.SessionResult?.ResultList?.length) return 'result'
  const isDealt = Object.values(Players).some(({ HandCards }) => HandCards?.length)
  return isDealt && !State.AllowedActions?.includes(TLMNActionName.START_GAME) ? 'playing' : 'waiting'
}

const bestOf = ([newest]: readonly PlayEntry[], ownId: number): BestPlay | null => {
  if (!newest || Number(newest.Key) === ownId) return null
  const { Card: two, Count: count, Max, Type: type } = newest.Value
  const max = (type === TLMNResultTypes.HEO ? two : Max)?.OrdinalValue
  return type >= TLMNResultTypes.HEO && max !== undefined ? { type, max, count } : null
}

const playOf = ({ Key, Value }: PlayEntry): TablePlay => ({
  id: Number(Key),
  cards: Value.Cards ?? [],
  type: Value.Type,
  isClosed: false,
})

const countOf = ({ HandCards }: TienLenPlayer) => HandCards?.length ?? 0

const seatOfPlayer = (player: TienLenPlayer): Seat => ({
  ...sitterOf(player),
  count: countOf(player),
  cards: [],
  hasPassed: false,
  result: null,
})

/** With two players, the other one always sits opposite. */
function seatsOf(positions: RoomRecord['Positions'], ownId: number, isSolo: boolean): readonly number[] {
  const order = seatOrder(positions, ownId)
  return isSolo ? [ownId, order.slice(1).find(id => id > 0) ?? 0] : order
}

/** Reads "joinGame". It can come at any moment of a game. */
export function tableOf(room: RoomRecord, turn: TurnRecord, ownId: number, isSolo: boolean, now: number): Table {
  const { AccountID, AllowedActions } = turn.State
  const plays = room.GameLoop.CurrTurnCards ?? []
  const own = room.Players[ownId]
  const phase = phaseOf(room, turn)
  const table: Table = {
    ...headOf(room, ownId),
    phase,
    seats: seatsFrom(seatsOf(room.Positions, ownId, isSolo), room.Players, seatOfPlayer),
    hand: phase === 'waiting' ? [] : cardsOf(own?.HandCards),
    plays: plays.map(playOf).reverse(),
    best: bestOf(plays, ownId),
    turn: turn.Time > 0 ? turnOf(AccountID, AllowedActions, turn.Time, now, turn.TotalTime) : null,
    offer: null,
  }
  return phase === 'result' ? withResults(table, room.Players, room.GameLoop) : table
}

/** Removes everything of the last game. */
const cleared = (table: Table): Table =>
  withSeats({ ...table, hand: [], plays: [], best: null, turn: null, offer: null }, () => ({
    isPlaying: false,
    count: 0,
    cards: [],
    hasPassed: false,
    result: null,
    change: 0,
  }))

function withResults(table: Table, players: Players, { SessionResult }: GameLoop): Table {
  const rows = SessionResult?.ResultList ?? []
  const rowOf = (id: number): ResultRow | undefined => rows.find(({ AccountID }) => Number(AccountID) === id)
  return withSeats({ ...table, phase: 'result', best: null, offer: null }, seat => {
    const player = players[seat.id]
    const row = rowOf(seat.id)
    if (!player || !row) return {}
    const cards = cardsOf(player.HandCards).sort(byOrder)
    return {
      balance: player.Account.Star,
      change: row.Money,
      cards: seat.id === table.ownId ? [] : cards,
      count: cards.length,
      isPlaying: true,
      result: { family: row.ResultFamily, dealt: row.WinType, penalties: row.BaiThoi ?? [] },
    }
  })
}

/** What each push changes. Other pushes change nothing on the table. */
export const follow = followerOf<Table>({
  ...seatChanges<Table, TienLenPlayer>(seatOfPlayer),

  [On.START_GAME]: (table, _, { CurrentGameLoopID, MinBet, Players }: GameRecord) => {
    const hand = cardsOf(Players[table.ownId]?.HandCards)
    const dealt: Table = { ...cleared(table), phase: 'playing', gameId: CurrentGameLoopID, stake: MinBet, hand }
    return withSeats(dealt, ({ id }) => {
      const player = Players[id]
      if (!player) return {}
      // The status can still be that of the last game.
      const count = countOf(player)
      return { isPlaying: count > 0 || isInGame(player.Status), count }
    })
  },

  [On.START_ACTION_TIMER]: (table, now, id: number, seconds: number, actions: number[]) => {
    const isNext = actions.includes(TLMNActionName.START_GAME)
    const rested: Table = isNext ? { ...cleared(table), phase: 'waiting' } : table
    const offer = Number(id) === table.ownId ? null : rested.offer
    return { ...rested, offer, turn: turnOf(id, actions, seconds, now) }
  },

  [On.SORT_HAND_CARDS]: (table, _, cards: CardRecord[]) => ({ ...table, hand: cardsOf(cards) }),

  [On.DANH_BAI]: (table, _, id: number, _unread: unknown, { GameLoop: game, Players }: PlayRecord) => {
    const entries = game.CurrTurnCards ?? []
    const offer = Number(id) === table.ownId ? null : table.offer
    const counted = withSeats({ ...table, offer }, seat => {
      const player = Players[seat.id]
      return {
        count: player ? countOf(player) : seat.count,
        hasPassed: seat.hasPassed && seat.id !== Number(id),
        // The money of an earlier chop has been shown long enough.
        change: 0,
      }
    })
    const [newest] = entries
    if (!newest) return counted
    const hand = table.hand.filter(card => !newest.Value.Cards?.includes(card))
    return { ...counted, hand, plays: [...table.plays, playOf(newest)], best: bestOf(entries, table.ownId), turn: null }
  },

  [On.BO_LUOT]: (table, _, id: number) => ({ ...withSeat(table, id, { hasPassed: true }), turn: null }),

  [On.END_ROUND]: table => {
    const plays = table.plays.map(play => ({ ...play, isClosed: true }))
    return withSeats({ ...table, plays, best: null }, () => ({ hasPassed: false }))
  },

  [On.ALLOW_CHAN_NGAY]: (table, _, offer: Card[]) => ({ ...table, offer }),
  [On.CANCEL_CHAN_NGAY]: table => ({ ...table, offer: null }),

  [On.UPDATE_ACCOUNT]: (table, _, { AccountID, Star }: { AccountID: number; Star: number }, change: number) =>
    change ? withSeat(table, AccountID, { balance: Star, change }) : table,

  [On.SHOW_RESULT]: (table, now, { GameLoop: game, Players }: PlayRecord, id: number, seconds: number) => ({
    ...withResults(table, Players, game),
    turn: turnOf(id, [], seconds, now),
  }),
})

export const ownSeat = (table: Table) => seatOf(table, table.ownId)

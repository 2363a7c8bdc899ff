import { ConnectionStatus, isInGame } from '#core/config/seats'
import { replaced } from '#games/kit/replaced'

/** A player, as the servers send him. */
export interface PlayerRecord {
  Account: {
    AccountID: number
    /** Null until the player has chosen one. */
    NickName: string | null
    Avatar: number
    ServiceID?: number
    /** The balance. */
    Star: number
  }
  Status: number | string
  RegisterLeaveRoom?: boolean
}

/** A player on a seat. */
export interface Sitter {
  id: number
  nickName: string
  serviceId: number
  avatar: number
  balance: number
  /** True when the player takes part in the running game. */
  isPlaying: boolean
  isConnected: boolean
  /** True when the player leaves as soon as the game ends. */
  isLeaving: boolean
  /** What the player has just won. It is negative when he has lost. */
  change: number
}

/** The seats in the order of the screen: the player's own seat first, then clockwise. */
export interface Seated<S extends Sitter = Sitter> {
  readonly seats: readonly (S | null)[]
}

export type SeatOf<T extends Seated> = NonNullable<T['seats'][number]>

export const sitterOf = ({ Account, RegisterLeaveRoom, Status }: PlayerRecord): Sitter => ({
  id: Number(Account.AccountID),
  nickName: Account.NickName ?? '',
  serviceId: Account.ServiceID ?? 0,
  avatar: Account.Avatar,
  balance: Account.Star,
  isPlaying: isInGame(Status),
  isConnected: true,
  isLeaving: RegisterLeaveRoom ?? false,
  change: 0,
})

/** Turns the server's order of seats so that the player's own seat comes first. Free seats stay 0. */
export function seatOrder(positions: readonly (number | string)[] | null | undefined, ownId: number): number[] {
  const ids = (positions ?? []).map(Number)
  const own = Math.max(ids.indexOf(ownId), 0)
  return [...ids.slice(own), ...ids.slice(0, own)]
}

/** The players with these ids, each in his place. A place without a player is null. */
export const seatsFrom = <P, S>(ids: readonly number[], players: Readonly<Record<string, P>>, read: (player: P) => S) =>
  ids.map(id => {
    const player = players[id]
    return player ? read(player) : null
  })

export const seatOf = <T extends Seated>({ seats }: T, id: number | string) =>
  (seats.find(seat => seat?.id === Number(id)) ?? null) as SeatOf<T> | null

export const withSeats = <T extends Seated>(table: T, change: (seat: SeatOf<T>) => Partial<SeatOf<T>>): T => ({
  ...table,
  seats: table.seats.map(seat => seat && { ...seat, ...change(seat as SeatOf<T>) }),
})

/** Changes nothing when the account has no seat. */
export const withSeat = <T extends Seated>(table: T, id: number | string, change: Partial<SeatOf<T>>): T =>
  withSeats(table, seat => (seat.id === Number(id) ? change : {}))

/** Puts a new player on the first free seat. */
export function withNewcomer<T extends Seated>(table: T, newcomer: SeatOf<T>): T {
  const free = table.seats.indexOf(null)
  return free < 0 || seatOf(table, newcomer.id) ? table : { ...table, seats: replaced(table.seats, free, newcomer) }
}

/** Frees a seat, but never the player's own one: he leaves it with the room. */
export const withoutSeat = <T extends Seated>(table: T, id: number | string): T => ({
  ...table,
  seats: table.seats.map((seat, at) => (at > 0 && seat?.id === Number(id) ? null : seat)),
})

/** Reads the status of "updateConnectionStatus". */
export function connectionOf(
  status: number | string,
): Pick<Sitter, 'isConnected' | 'isLeaving'> | { isConnected: false } {
  if (Number(status) === ConnectionStatus.DISCONNECTED) return { isConnected: false }
  return { isConnected: true, isLeaving: Number(status) === ConnectionStatus.REGISTER_LEAVE_GAME }
}

/** Who may act, and until when. */
export interface Turn {
  id: number
  actions: readonly number[]
  /** A time in milliseconds. */
  endsAt: number
  /** How long the whole turn lasts, in seconds. */
  total: number
}

export const turnOf = (
  id: number | string,
  actions: readonly number[] | null | undefined,
  seconds: number,
  now: number,
  total = seconds,
): Turn | null =>
  Number(id) > 0 ? { id: Number(id), actions: actions ?? [], endsAt: now + seconds * 1000, total } : null

import { Tool } from '#core/tool'
import type { SeatPlayer } from '#games/kit/SeatView'

/** A player's account in the form that the servers of the tables send. */
export interface AccountRecord {
  NickName: string | null
  Avatar: number
  Balance: number
  ServiceID?: number
}

export interface SeatRecord {
  AccountID: number | string
  Account: AccountRecord
}

export interface TablePlayer extends SeatPlayer {
  readonly id: number
}

/** Seven seats. The first one is the player's own. */
export type Seats = readonly (TablePlayer | null)[]

export const noSeats: Seats = Array.from({ length: 7 }, () => null)

export const playerOf = (id: number | string, account: AccountRecord): TablePlayer => ({
  id: Number(id),
  nickName: account.NickName ?? '',
  avatar: account.Avatar,
  balance: Tool.amountOf(account.Balance) ?? 0,
  serviceId: account.ServiceID ?? 0,
})

/** Puts the first six other players on the seats 1 to 6, in the server's order. Seat 0 stays as it is. */
export function seated(seats: Seats, list: readonly SeatRecord[], ownId: number): Seats {
  const others = list.filter(record => record?.Account && Number(record.AccountID) !== ownId).slice(0, 6)
  return seats.map((own, at) => {
    if (at === 0) return own
    const other = others[at - 1]
    return other ? playerOf(other.AccountID, other.Account) : null
  })
}

/** -1 for players without a seat. */
export const seatIndex = (seats: Seats, id: number) => seats.findIndex(player => player?.id === id)

/** Without a new balance, the seat shows the last one. */
export const withBalance = (seats: Seats, id: number, told?: number | string | null): Seats =>
  seats.map(player => (player?.id === id ? { ...player, balance: Tool.amountOf(told) ?? player.balance } : player))

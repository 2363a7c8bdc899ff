import { MethodHubOnName as On } from '#core/net/methods'
import { connectionOf, type Seated, type SeatOf, withNewcomer, withoutSeat, withSeat } from './seats'

/** What a push changes at a table. `now` is the clock's time in milliseconds. */
type Change<Table> = (table: Table, now: number, ...args: never[]) => Table

export type Changes<Table> = Partial<Record<On, Change<Table>>>

/** Returns the table after a push. Pushes without an entry change nothing. `pushes` are those with an entry. */
export const followerOf = <Table>(changes: Changes<Table>) =>
  Object.assign(
    (table: Table, name: On, args: readonly unknown[], now: number): Table =>
      changes[name]?.(table, now, ...(args as never[])) ?? table,
    { pushes: Object.keys(changes) as On[] },
  )

/** Players come, leave, lose their connection and come back. `read` turns the record of a player into a seat. */
export const seatChanges = <T extends Seated, P>(read: (player: P) => SeatOf<T>): Changes<T> => ({
  [On.PLAYER_JOIN]: (table: T, _: number, player: P) => withNewcomer(table, read(player)),
  [On.PLAYER_LEAVE]: (table: T, _: number, id: number) => withoutSeat(table, id),
  [On.UPDATE_CONNECTION_STATUS]: (table: T, _: number, id: number, status: number) =>
    withSeat(table, id, connectionOf(status) as Partial<SeatOf<T>>),
})

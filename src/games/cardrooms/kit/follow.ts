import type { MethodHubOnName } from '#core/net/methods'

/** What a push changes at a table. `now` is the clock's time in milliseconds. */
type Change<Table> = (table: Table, now: number, ...args: never[]) => Table

export type Changes<Table> = Partial<Record<MethodHubOnName, Change<Table>>>

/** Brings a table's state up to date with a push. Those that are not named change nothing. */
export const followerOf =
  <Table>(changes: Changes<Table>) =>
  (table: Table, name: MethodHubOnName, args: readonly unknown[], now: number): Table =>
    changes[name]?.(table, now, ...(args as never[])) ?? table

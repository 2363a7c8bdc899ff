/** "2026-12-23 13:20:05", by the clock of this machine, as the client's menu of days goes. */
export const stampOf = (at: Date) =>
  new Date(at.getTime() - at.getTimezoneOffset() * 60_000).toISOString().slice(0, 19).replace('T', ' ')

/** One page of a history, and how many records there are in all. */
export const pageOf = <Entry, Line>(
  entries: readonly Entry[],
  { page, rows }: { page: number; rows: number },
  line: (entry: Entry) => Line,
) => ({ total: entries.length, data: entries.slice((page - 1) * rows, page * rows).map(line) })

/** "2026-12-23 13:20:05" in the time zone of this machine, because the client's menu of days uses that, too. */
export const stampOf = (at: Date) =>
  new Date(at.getTime() - at.getTimezoneOffset() * 60_000).toISOString().slice(0, 19).replace('T', ' ')

/** One page of a history, with the number of all records. */
export const pageOf = <Entry, Line>(
  entries: readonly Entry[],
  { page, rows }: { page: number; rows: number },
  line: (entry: Entry) => Line,
) => ({ total: entries.length, data: entries.slice((page - 1) * rows, page * rows).map(line) })

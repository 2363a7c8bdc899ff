import { loadSheet } from '#assets/sheets'

/** Fetches what a game draws with, and tells the lobby how far it is. */
export const sheetLoader = (names: readonly string[]) => async (report: (finished: number, total: number) => void) => {
  let finished = 0
  await Promise.all(names.map(name => loadSheet(name).then(() => report(++finished, names.length))))
}

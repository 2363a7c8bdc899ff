import { loadSheet, type SheetName } from '#assets/sheets'

/** Loads the sheets of pictures of a game, and reports the progress to the lobby. */
export const sheetLoader =
  (names: readonly SheetName[]) => async (report: (finished: number, total: number) => void) => {
    let finished = 0
    await Promise.all(names.map(name => loadSheet(name).then(() => report(++finished, names.length))))
  }

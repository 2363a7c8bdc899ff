import { loadSheet, type SheetName, unloadSheet } from '#assets/sheets'

/** Loads the sheets of pictures of a game, and reports the progress to the lobby. */
export const sheetLoader =
  (names: readonly SheetName[]) => async (report: (finished: number, total: number) => void) => {
    let finished = 0
    try {
      await Promise.all(names.map(name => loadSheet(name).then(() => report(++finished, names.length))))
    } catch (error) {
      // The game does not open, so nobody would remove those that have arrived.
      for (const name of names) unloadSheet(name).catch(() => {})
      throw error
    }
  }

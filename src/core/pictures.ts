import { firstSheets } from '#assets/files'
import { showsSmallPictures } from '#assets/screen'
import { loadSheet, type SheetName, secondSheets } from '#assets/sheets'
import { openDigits } from '#engine/digits'
import { afterMs } from '#engine/wallclock'
import { loadFonts } from './fonts'

/** Milliseconds. */
const retryTime = 5000

/** Pixels per unit. Labels make the digits a little larger than they are drawn. */
const digitScale = { full: 2, small: 1.25 }

/** Loads the fonts and pictures for the lobby's first frame. */
export function loadFirstPictures(): Promise<unknown>[] {
  const sheets = firstSheets.map(loadSheet)
  const fonts = loadFonts(Promise.allSettled(sheets))
  return [fonts.then(() => openDigits(showsSmallPictures() ? digitScale.small : digitScale.full)), ...sheets]
}

/** Tries again until it succeeds. */
function loadPatiently(sheet: SheetName) {
  loadSheet(sheet).catch(() => afterMs(retryTime, () => loadPatiently(sheet)))
}

/** Loads what the lobby's first frame does not show. */
export const loadSecondPictures = () => secondSheets.forEach(loadPatiently)

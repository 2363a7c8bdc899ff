import { firstSheets } from '#assets/files'
import { showsSmallPictures } from '#assets/screen'
import { loadSheet, type SheetName, secondSheets } from '#assets/sheets'
import { openDigits } from '#engine/digits'
import { afterMs } from '#engine/wallclock'
import { bodyFont, headingFont } from '#engine/widgets/textStyles'

/** Milliseconds. */
const retryTime = 5000

const weights = [
  [headingFont, 700],
  [headingFont, 800],
  [bodyFont, 500],
  [bodyFont, 600],
  [bodyFont, 700],
] as const

/** Pixels per unit. Labels make the digits a little larger than they are drawn. */
const digitScale = { full: 2, small: 1.25 }

/**
 * The Vietnamese letters of a font are in a separate file. This text contains letters of both files, so both are
 * loaded.
 */
const sample = 'Đăng nhập ẾỔợ 09'

/**
 * Loads the fonts and pictures for the lobby's first frame. A text is drawn only once, so its font must be loaded
 * before.
 */
export function loadFirstPictures(): Promise<unknown>[] {
  const fonts = weights.map(([family, weight]) => document.fonts.load(`${weight} 20px "${family}"`, sample))
  return [
    Promise.all(fonts).then(() => openDigits(showsSmallPictures() ? digitScale.small : digitScale.full)),
    ...firstSheets.map(loadSheet),
  ]
}

/** Tries again until it succeeds. */
function loadPatiently(sheet: SheetName) {
  loadSheet(sheet).catch(() => afterMs(retryTime, () => loadPatiently(sheet)))
}

/** Loads what the lobby's first frame does not show. */
export const loadSecondPictures = () => secondSheets.forEach(loadPatiently)

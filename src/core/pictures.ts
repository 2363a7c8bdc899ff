import { firstSheets, loadSheet } from '#assets/sheets'
import { drawDigits } from '#engine/digits'
import { bodyFont, headingFont } from '#engine/widgets/textStyles'

const weights = [
  [headingFont, 700],
  [headingFont, 800],
  [bodyFont, 500],
  [bodyFont, 600],
  [bodyFont, 700],
] as const

/** The Vietnamese part of a font is a file of its own: a sample fetches both. */
const sample = 'Đăng nhập ẾỔợ 09'

/** What the lobby needs before its first frame. Texts are drawn once, so their fonts must be there. */
export function loadFirstPictures(): Promise<unknown>[] {
  const fonts = weights.map(([family, weight]) => document.fonts.load(`${weight} 20px "${family}"`, sample))
  return [Promise.all(fonts).then(drawDigits), ...firstSheets.map(loadSheet)]
}

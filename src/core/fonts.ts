import { afterMs } from '#engine/wallclock'
import { bodyFont, headingFont } from '#engine/widgets/textStyles'

const fonts = [
  [700, headingFont],
  [800, headingFont],
  [500, bodyFont],
  [600, bodyFont],
  [700, bodyFont],
] as const

/**
 * The Vietnamese letters of a font are in a separate file. This text contains letters of both files, so both are
 * loaded.
 */
const sample = 'Đăng nhập ẾỔợ 09'

/** Milliseconds. */
const patience = 3000

/** Removes a font from the page. If its letters came later, words would be a mixture of them and the system's letters. */
function forget(weight: number, family: string) {
  for (const sheet of document.styleSheets)
    for (let at = sheet.cssRules.length - 1; at >= 0; at--) {
      const rule = sheet.cssRules[at]!
      if (!(rule instanceof CSSFontFaceRule)) continue
      const name = rule.style.fontFamily.replace(/["']/g, '')
      if (family.includes(name) && Number(rule.style.fontWeight) === weight) sheet.deleteRule(at)
    }
}

/**
 * Loads all fonts. A text is drawn only once, so its font must be there before. Some networks block fonts. So when
 * `others` are done, the fonts get a few more seconds, and then the system's letters serve.
 */
export function loadFonts(others: Promise<unknown>): Promise<unknown> {
  const late = others.then(() => new Promise<never>((_, reject) => afterMs(patience, () => reject(new Error('Late')))))
  return Promise.all(
    fonts.map(([weight, family]) =>
      Promise.race([document.fonts.load(`${weight} 20px ${family}`, sample), late]).catch(() => forget(weight, family)),
    ),
  )
}

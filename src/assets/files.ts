import { bitmapOf } from '#engine/device/http'
import { showsSmallPictures } from './screen'

/** Every sheet in its full size. Most also have a small file with one pixel per unit. */
const files = import.meta.glob<string>('./sheets/*.webp', { query: '?url', import: 'default', eager: true })

/** The sheets of the lobby's first frame. */
export const firstSheets = ['ui', 'lobby', 'bay'] as const

function fileOf(sheet: string) {
  const small = showsSmallPictures() ? files[`./sheets/${sheet}.small.webp`] : undefined
  return { isSmall: small !== undefined, address: new URL(small ?? files[`./sheets/${sheet}.webp`]!, document.baseURI) }
}

const early = new Map<string, Promise<ImageBitmap>>()

/**
 * Starts to load the pictures and fonts of the lobby's first frame. The client does this before anything else, so they
 * arrive while the browser still works through the rest of the script.
 */
export function loadFirstFiles() {
  for (const sheet of firstSheets) {
    const picture = bitmapOf(fileOf(sheet).address.href)
    // A failure is told to the one who needs the picture.
    picture.catch(() => {})
    early.set(sheet, picture)
  }
  // The page's stylesheet declares only fonts that the first frame needs.
  for (const font of document.fonts) font.load().catch(() => {})
}

/** The browser decodes a bitmap in the background, so the page does not stop. */
export async function pictureOf(sheet: string) {
  const { isSmall, address } = fileOf(sheet)
  const picture = early.get(sheet) ?? bitmapOf(address.href)
  early.delete(sheet)
  return { isSmall, picture: await picture }
}

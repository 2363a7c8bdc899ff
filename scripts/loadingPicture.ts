import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import type { Plugin } from 'vite'

const sheets = join(import.meta.dirname, '../src/assets/sheets')

/** Large enough to look sharp on a phone. With it, the page still arrives in one go. */
const look = { width: 1136, quality: 30 }

/**
 * Puts a small copy of the lobby's background into the page, for the loading screen. Drawing the same bay with shapes
 * and gradients would keep the graphics card busy while it is needed for the lobby.
 */
export const loadingPicture: Plugin = {
  name: 'loading-picture',
  transformIndexHtml: {
    order: 'pre',
    handler: async html => {
      const { x, y, w, h } = JSON.parse(readFileSync(join(sheets, 'bay.json'), 'utf8')).frames.bay
      const copy = await sharp(join(sheets, 'bay.webp'))
        .extract({ left: x, top: y, width: w, height: h })
        .resize(look.width)
        .webp({ quality: look.quality, effort: 6 })
        .toBuffer()
      return html.replace('/src/assets/sheets/bay.webp', `data:image/webp;base64,${copy.toString('base64')}`)
    },
  },
}

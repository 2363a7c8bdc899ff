// Draws the sample banners of the lobby. To run it: node --import tsx sandbox/pages/banners.ts
import { readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { chromium as browserOf } from 'playwright'
import { chromium } from '../../scripts/chromium.mjs'

/**
 * An ES module has no `require` of its own. This one loads the icon set as JSON and finds font
 * files inside their package.
 */
const require = createRequire(import.meta.url)
const emoji = require('@iconify-json/fluent-emoji/icons.json') as { icons: Record<string, { body: string }> }
const fontFile = (part: string) => require.resolve(`@fontsource/baloo-2/files/baloo-2-${part}-800-normal.woff2`)
/**
 * The font goes into the page as base64, so the page needs no server or file access to load it.
 */
const font = (part: string) => readFileSync(fontFile(part)).toString('base64')
const icon = (name: string, style: string) =>
  `<svg viewBox="0 0 32 32" style="position:absolute;${style}">${emoji.icons[name]!.body}</svg>`

/**
 * The first icon is drawn once, large, and the second twice at the sides. The colours run from the
 * centre of the background to its edge, so both lists depend on their order.
 */
const banners = [
  {
    name: 'vip',
    small: 'ĐUA TOP',
    large: 'VIP',
    icons: ['trophy', 'crown'],
    colours: ['#b36bff', '#5b2bb5', '#2a1164'],
  },
  {
    name: 'wheel',
    small: 'VÒNG QUAY',
    large: 'MAY MẮN',
    icons: ['ferris-wheel', 'star'],
    colours: ['#6fb0ff', '#264fd2', '#121f6b'],
  },
  {
    name: 'treasure',
    small: 'TRUY TÌM',
    large: 'KHO BÁU',
    icons: ['carrot', 'coin'],
    colours: ['#5fe0b0', '#0c8166', '#063f3d'],
  },
]

/**
 * Text of more than 4 characters gets the smaller type: "VIP" has 3 and is set at 96px, "MAY MẮN"
 * has 7 and is set at 54px. The second font face covers only the listed Vietnamese ranges, so
 * other letters come from the Latin file.
 */
const page = ({ small, large, icons, colours: [light, body, foot] }: (typeof banners)[number]) => `
<style>
  @font-face { font-family: Baloo; src: url(data:font/woff2;base64,${font('latin')}) }
  @font-face { font-family: Baloo; src: url(data:font/woff2;base64,${font('vietnamese')}); unicode-range: U+0102-0103, U+0110-0111, U+0128-0129, U+0168-0169, U+01A0-01A1, U+01AF-01B0, U+0300-0301, U+0303-0304, U+0308-0309, U+0323, U+0329, U+1EA0-1EF9 }
  body { margin: 0; background: none }
  #banner { position: relative; width: 272px; height: 552px; box-sizing: border-box; border: 3px solid #e9a53a; border-radius: 28px; overflow: hidden; text-align: center;
    font-family: Baloo; background: radial-gradient(circle at 50% 55%, ${light}, ${body} 55%, ${foot}) }
  #rays { position: absolute; inset: -200px; opacity: .16; background: repeating-conic-gradient(from 4deg at 50% 53%, #fff 0 9deg, transparent 9deg 20deg) }
  p { position: relative; margin: 0; color: #fff8e8; text-shadow: 0 3px 2px #0507199a }
  .small { font-size: 34px; line-height: 40px; padding-top: 76px }
  .large { padding-top: 14px; margin-top: -14px; font-size: ${large.length > 4 ? 54 : 96}px; line-height: ${large.length > 4 ? 66 : 92}px; background: linear-gradient(#fffbe6, #ffefb0 38%, #ffc94d 62%, #ffb02e);
    background-clip: text; color: transparent; text-shadow: none; filter: drop-shadow(0 4px 1px #1a0520cc) }
</style>
<div id="banner"><div id="rays"></div>
  ${icon('red-paper-lantern', 'width:58px;left:14px;top:10px')}${icon('red-paper-lantern', 'width:66px;right:12px;top:4px')}
  <p class="small">${small}</p><p class="large">${large}</p>
  ${icon(icons[0]!, 'width:200px;left:33px;top:252px;filter:drop-shadow(0 10px 8px #05071980)')}
  ${icon(icons[1]!, 'width:74px;left:16px;top:418px;rotate:-14deg')}${icon(icons[1]!, 'width:88px;right:12px;top:404px;rotate:12deg')}
</div>`

/** Runs in the browser. */
async function pack(png: string) {
  // Playwright sends this function to the page as source text, so it can use browser globals and
  // its argument, but no imports or constants of this module. That is why the picture comes in as
  // base64.
  const picture = new Image()
  picture.src = `data:image/png;base64,${png}`
  // Without this wait the picture could still have a width and height of 0, and the canvas would
  // be empty.
  await picture.decode()
  const canvas = Object.assign(document.createElement('canvas'), { width: picture.width, height: picture.height })
  canvas.getContext('2d')?.drawImage(picture, 0, 0)
  // A data URL is "data:image/webp;base64," and then the data. Only the part after the comma is
  // wanted.
  return canvas.toDataURL('image/webp', 0.8).split(',')[1]!
}

async function draw() {
  const browser = await browserOf.launch({ executablePath: chromium() })
  // The banner measures 272 by 552 CSS pixels, so a scale of 1.5 gives a picture of 408 by 828.
  const tab = await browser.newPage({ deviceScaleFactor: 1.5 })
  for (const banner of banners) {
    await tab.setContent(page(banner))
    // Setting the content does not guarantee that the fonts are ready, and a screenshot taken too
    // early could show a fallback font.
    await tab.evaluate(() => document.fonts.ready)
    // Leaving out the page's white background keeps the area outside the round corners
    // transparent.
    const png = await tab.locator('#banner').screenshot({ omitBackground: true })
    const webp = Buffer.from(await tab.evaluate(pack, png.toString('base64')), 'base64')
    writeFileSync(join(import.meta.dirname, `banner-${banner.name}.webp`), webp)
    console.log(banner.name, webp.length)
  }
  await browser.close()
}

await draw()

import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import sharp, { type Sharp } from 'sharp'

export const target = join(import.meta.dirname, '../src/assets/sheets')

export const packing = (quality: number) => ({ quality, effort: 6, smartSubsample: true })

/** The smallest whole number of units that is at least this long. It must also be a whole number of pixels. */
function wholeUnits(pixels: number, scale: number) {
  let units = Math.ceil(pixels / scale)
  while (!Number.isInteger(units * scale)) units++
  return units
}

/**
 * Writes a second, smaller file for screens that cannot show more, usually with one pixel per unit. A sheet that is
 * drawn at this size has only one file. A sheet with a very high quality keeps it, because it would show squares otherwise.
 */
export async function saveSmall(
  name: string,
  drawn: Sharp,
  { scale, small = 1, quality }: { scale: number; small?: number; quality: number },
) {
  if (scale <= small) return
  const { data, info } = await drawn.ensureAlpha().raw().toBuffer({ resolveWithObject: true })
  const [width, height] = [wholeUnits(info.width, scale), wholeUnits(info.height, scale)]
  // The missing space must be added before the picture gets smaller. In one call, sharp would do it in the other order.
  const whole = await sharp(data, { raw: info })
    .extend({
      right: width * scale - info.width,
      bottom: height * scale - info.height,
      background: { r: 0, g: 0, b: 0, alpha: 0 },
    })
    .raw()
    .toBuffer({ resolveWithObject: true })
  const picture = await sharp(whole.data, { raw: whole.info })
    .resize(width * small, height * small, { fit: 'fill', kernel: 'mitchell' })
    .webp({ ...packing(quality > 90 ? quality : quality - 8), alphaQuality: 75 })
    .toBuffer()
  await writeFile(join(target, `${name}.small.webp`), picture)
}

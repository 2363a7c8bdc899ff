import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import { expect, it } from 'vitest'

const folder = join(import.meta.dirname, 'sheets')
const small = readdirSync(folder).filter(file => file.endsWith('.small.webp'))

const sizeOf = async (file: string) => {
  const { width, height } = await sharp(join(folder, file)).metadata()
  return [width, height] as const
}

it.each(small)('%s was drawn together with its large file', async file => {
  const name = file.replace('.small.webp', '')
  const { scale, small = 1 } = JSON.parse(readFileSync(join(folder, `${name}.json`), 'utf8'))
  const [full, less] = await Promise.all([sizeOf(`${name}.webp`), sizeOf(file)])
  // Before a sheet is made smaller, its size is rounded up to whole units. So a few pixels may differ.
  for (const side of [0, 1] as const) {
    expect(less[side]).toBeGreaterThanOrEqual((full[side] / scale) * small)
    expect(less[side]).toBeLessThan((full[side] / scale) * small + 4)
  }
})

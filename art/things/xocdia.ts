import { down } from '../kit/gradient'
import { raisedIcon } from '../kit/icon'
import { rays } from '../kit/light'
import { shape } from '../kit/shape'
import type { Drawing } from '../sheet'
import { box, type Corner, felts, gate } from './liveTable'

const [width, height] = [430, 190]
/** The dial as seen from the upper left corner of an area, and how far areas stay away from its middle. */
const dial = { y: 84, aside: 20, around: 142 }

/**
 * A large area with a round inner side, because the dial is there. `side` is -1 for the left one. Its outer upper
 * corner leaves space for a seat.
 */
export function besideDial(side: -1 | 1): readonly Corner[] {
  const dialX = side < 0 ? width + dial.aside : -dial.aside
  const arc: Corner[] = []
  for (let i = 0; i <= 24; i++) {
    const y = (i / 24) * height
    const across = Math.sqrt(Math.max(dial.around ** 2 - (y - dial.y) ** 2, 0))
    arc.push([dialX + side * across, y, i % 24 ? 0 : 16])
  }
  const outer = (inset: number) => (side < 0 ? inset : width - inset)
  return [[outer(0), 62, 24], [outer(52), 0, 24], ...arc, [outer(0), height, 22]]
}

export const largeGate = (side: -1 | 1) =>
  gate(width, height, {
    corners: besideDial(side),
    colours: ['#d8433f', '#8c1934'],
    light: [width / 2 + side * 34, 50, 560],
  })

export const smallGate = { corners: box(212, 138, 22), colours: ['#b02c42', '#64102e'] } as const

const rooms = [
  { felt: felts.red, sign: 'red-paper-lantern' },
  { felt: felts.jade, sign: 'lotus' },
  { felt: felts.azure, sign: 'fish' },
  { felt: felts.violet, sign: 'dragon' },
] as const

/** The picture of a room, from which the player chooses one. */
export const room = (index: number): Drawing => ({
  width: 250,
  height: 180,
  pad: 4,
  draw: into => {
    const { felt, sign } = rooms[index - 1]!
    shape(into).roundRect(0, 0, 250, 180, 24).fill(felt.seam)
    shape(into)
      .roundRect(2, 2, 246, 176, 22)
      .fill(down(felt.cloth[0], felt.cloth[1], felt.cloth[2]))
    rays(into, { x: 125, y: 84, width: 240, alpha: 0.16 })
    shape(into).roundRect(9, 9, 232, 162, 17).stroke({ width: 2, color: felt.line, alpha: 0.35 })
    raisedIcon(into, sign, 125, 88, 104)
  },
})

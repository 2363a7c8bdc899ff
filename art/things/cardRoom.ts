import type { Container, Graphics } from 'pixi.js'
import { around, down } from '../kit/gradient'
import { icon } from '../kit/icon'
import { glow } from '../kit/light'
import { shape, soft, star } from '../kit/shape'
import type { Drawing } from '../sheet'

/**
 * A dark hall with lanterns, for a `backdrop`. Only windows of unusual shapes show the parts outside the design's size.
 */
export const hall: Drawing = {
  width: 1704,
  height: 1000,
  pad: 0,
  draw: into => {
    const [width, height, ceiling] = [1704, 1000, 107]
    shape(into)
      .rect(0, 0, width, height)
      .fill(down('#2a1450', '#12123f', '#070822'))
    const lattice = shape(into)
    for (let x = 2; x < width + 50; x += 100)
      for (let y = 15; y < height + 46; y += 92) lattice.poly([x, y - 46, x + 50, y, x, y + 46, x - 50, y])
    lattice.stroke({ width: 1.5, color: '#8f83ff', alpha: 0.09 })
    glow(into, { x: width / 2, y: 437, width: 1500, height: 900, colour: '#7a55ff', alpha: 0.3 })
    for (const [aside, low, size] of [
      [247, 4, 62],
      [179, -14, 50],
    ] as const)
      for (const x of [width / 2 - aside, width / 2 + aside]) {
        const y = ceiling + low + size * 0.45
        shape(into)
          .rect(x - 1.25, 0, 2.5, y - size * 0.4)
          .fill('#d99a3a')
        glow(into, { x, y, width: size * 4, colour: '#ff9a45', alpha: 0.5 })
        icon(into, 'red-paper-lantern', x, y, size)
      }
  },
}

interface Felt {
  /** From the middle outwards. */
  cloth: readonly [string, string, string]
  /** The colour of the cloth's edge, below the wood. */
  seam: string
  line: string
}

export const jadeFelt: Felt = { cloth: ['#22a583', '#0e7566', '#064544'], seam: '#04302f', line: '#8af5c8' }

/** An oval table: cloth with an edge of lacquered wood. */
export const feltTable = ({ cloth, seam, line }: Felt): Drawing => ({
  width: 1060,
  height: 500,
  pad: 36,
  draw: (into: Container) => {
    const [width, height] = [1060, 500]
    const oval = (layer: Graphics, inset: number, top = inset, foot = top) =>
      layer.roundRect(inset, top, width - 2 * inset, height - top - foot, height / 2 - inset)
    oval(soft(into, 14), 10, 26, 0).fill({ color: '#010214', alpha: 0.75 })
    oval(shape(into), 0, 8, 0).fill('#2c0d08')
    oval(shape(into), 0, 0, 10).fill(down('#b8552e', '#7c2b1c', '#4c1512'))
    oval(shape(into), 2, 2, 12).stroke({ width: 2.5, fill: down('#ffd9a0', 'rgba(255,170,90,.15)') })
    oval(shape(into), 26, 24, 34).fill(down('#ffe9a8', '#b9701c'))
    oval(shape(into), 30, 28, 38).fill(seam)
    oval(shape(into), 32, 31, 39).fill(around(0.5, 0.42, 0.62, [0, cloth[0]], [0.55, cloth[1]], [1, cloth[2]]))
    oval(shape(into), 66, 62, 70).stroke({ width: 2, color: line, alpha: 0.22 })
    const middle = { x: width / 2, y: height / 2 - 6 }
    star(shape(into), { ...middle, outer: 92, inner: 40, points: 14 }, { color: line, alpha: 0.08 })
    shape(into).circle(middle.x, middle.y, 104).stroke({ width: 2, color: line, alpha: 0.12 })
    shape(into).circle(middle.x, middle.y, 122).stroke({ width: 6, color: line, alpha: 0.06 })
  },
})

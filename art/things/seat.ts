import { down } from '../kit/gradient'
import { shape } from '../kit/shape'
import type { Drawing } from '../sheet'
import { drawSign } from './signs'

/** The ground for name and balance below an avatar. */
export const seatPlate = (won: boolean): Drawing => ({
  width: 44,
  height: 62,
  borders: [20, 20],
  draw: into => {
    const plate = shape(into).roundRect(0, 0, 44, 62, 18)
    if (won) plate.fill(down('#fff0a8', '#ffc53f', '#f79a1c'))
    else plate.fill({ color: '#080a2b', alpha: 0.82 })
    shape(into)
      .roundRect(1, 1, 42, 60, 17)
      .stroke({ width: 2, fill: down('rgba(255,216,120,.9)', 'rgba(200,120,30,.5)') })
  },
})

/** A free seat: a ring with a plus. */
export const emptySeat: Drawing = {
  width: 112,
  height: 112,
  draw: into => {
    const dashes = 16
    const step = (Math.PI * 2) / dashes
    shape(into).circle(56, 56, 52).fill({ color: '#080a2b', alpha: 0.45 })
    for (let i = 0; i < dashes; i++)
      shape(into)
        .arc(56, 56, 52, i * step, (i + 0.55) * step)
        .stroke({ width: 4, color: '#ffd979', alpha: 0.75, cap: 'round' })
    drawSign(into, 'plus', 56, 56, { width: 8, colour: '#ffe08a' })
  },
}

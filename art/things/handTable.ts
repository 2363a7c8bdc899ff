import { down } from '../kit/gradient'
import { shape, soft } from '../kit/shape'
import { below, write } from '../kit/text'
import type { Drawing } from '../sheet'
import { cardSize } from './cards'

/** Where a card belongs. */
export const cardPlace: Drawing = {
  ...cardSize,
  draw: into => {
    const { width, height } = cardSize
    shape(into).roundRect(0, 0, width, height, 12).fill({ color: '#02201f', alpha: 0.38 })
    shape(into)
      .roundRect(1.25, 1.25, width - 2.5, height - 2.5, 11)
      .stroke({ width: 2.5, color: '#8af5c8', alpha: 0.4 })
  },
}

/** Names the one who deals. */
export const dealerMark: Drawing = {
  width: 40,
  height: 40,
  pad: 5,
  draw: into => {
    soft(into, 3).circle(20, 23, 19).fill({ color: '#010214', alpha: 0.6 })
    shape(into).circle(20, 21, 19).fill('#a08a5a')
    shape(into).circle(20, 19, 19).fill(down('#ffffff', '#f0e2c6'))
    shape(into).circle(20, 19, 15).stroke({ width: 2, color: '#c9982f' })
    write(into, 'D', { x: 20, y: 20.5 }, { fontSize: 24, fill: '#5b2500', dropShadow: below(1, '#ffffff', 0.8) })
  },
}

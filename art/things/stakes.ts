import { shade, white } from '../kit/colours'
import { down } from '../kit/gradient'
import { group, shape, soft } from '../kit/shape'
import type { Drawing } from '../sheet'
import type { Tile } from './tile'

const [width, height, radius] = [80, 150, 28]
const borders = [34, 60, 34, 40] as const

/** The ground of a stake. The client gives it the colour of the chip. */
export const stakeGround: Drawing = {
  width,
  height,
  pad: 24,
  borders,
  draw: into => {
    soft(into, 9)
      .roundRect(3, 11, width - 6, height - 6, radius)
      .fill({ color: shade, alpha: 0.75 })
    shape(into)
      .roundRect(0, 0, width, height, radius)
      .fill(down([0, '#ffffff'], [0.4, '#c9c9d6'], [1, '#8e8ea6']))
  },
}

/** The edge of a stake, with light on its upper side. */
export const stakeEdge: Drawing = {
  width,
  height,
  borders,
  draw: into => {
    shape(into)
      .roundRect(1.25, 1.25, width - 2.5, height - 2.5, radius - 1.25)
      .stroke({ width: 2.5, color: '#444cb8' })
    shape(into)
      .roundRect(3.5, 3.5, width - 7, height - 7, radius - 3.5)
      .stroke({ width: 2, fill: down([0, white(0.42)], [0.3, white(0.05)], [1, white(0.03)]) })
  },
}

/** The picture of a game without its tile. */
export const emblem = ({ picture }: Tile): Drawing => ({
  width: 150,
  height: 150,
  pad: 16,
  draw: into => picture(group(into, 75, 75, { scale: 0.94 })),
})

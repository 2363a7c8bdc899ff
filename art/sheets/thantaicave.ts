import type { Sheet } from '../sheet'
import { cave } from '../things/treasure'

/** The picture is large and dark. With the usual quality, squares would be visible in it. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 100,
  drawings: {
    'thantai-bonus': cave({
      air: ['#2a040d', '#7c1a1c', '#c8502a'],
      light: '#ffd667',
      stone: ['#24030b', '#4a0c16'],
      rim: '#ffd98a',
    }),
  },
}

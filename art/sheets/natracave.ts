import type { Sheet } from '../sheet'
import { cave } from '../things/treasure'

/** The picture is large and dark. With the usual quality, squares would be visible in it. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 100,
  drawings: {
    'natra-bonus': cave({
      air: ['#1f0612', '#5a1020', '#8c2a1c'],
      light: '#ffb45c',
      stone: ['#14040c', '#34091a'],
      rim: '#ffb45c',
    }),
  },
}

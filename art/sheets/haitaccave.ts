import type { Sheet } from '../sheet'
import { cave } from '../things/treasure'

/** The pictures are large and dark. With the usual quality, squares would be visible in them. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 100,
  drawings: {
    'haitac-bonus': cave({
      air: ['#120a2c', '#2a1a4c', '#3a2350'],
      light: '#ff9a3a',
      stone: ['#0d0722', '#1a0f30'],
      rim: '#8f6ad8',
    }),
  },
}

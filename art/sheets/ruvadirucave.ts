import type { Sheet } from '../sheet'
import { cave } from '../things/treasure'

/** The picture is large and dark. With the usual quality, squares would be visible in it. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 100,
  drawings: {
    'ruvadiru-bonus': cave({
      air: ['#04231f', '#0f5c48', '#3c8f3f'],
      light: '#ffe08a',
      stone: ['#03150f', '#0a2f24'],
      rim: '#d9f59a',
    }),
  },
}

import type { Sheet } from '../sheet'
import { cave } from '../things/treasure'

/** The picture is large and dark. With the usual quality, squares would be visible in it. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 100,
  drawings: {
    'thuycung-bonus': cave({
      air: ['#03103a', '#0b2f80', '#125aa8'],
      light: '#7fe9ff',
      stone: ['#020a2a', '#062058'],
      rim: '#7fd9ff',
    }),
  },
}

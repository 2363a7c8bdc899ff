import type { Sheet } from '../sheet'
import { creature } from '../things/hunt'

/** The dragon guards the last chest of the treasure hunt, and comes to who wins or loses many times in a row. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 82,
  drawings: {
    'dragon-green': creature('dragon', 350),
    'dragon-gold': creature('dragon', 350, { hue: 'gold' }),
  },
}

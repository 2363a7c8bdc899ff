import type { Sheet } from '../sheet'
import { creature } from '../things/hunt'

/**
 * The dragon guards the last chest of the treasure hunt. At the dice tables, players summon it with long runs of wins
 * or losses.
 */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 82,
  drawings: {
    'dragon-green': creature('dragon', 350),
    'dragon-gold': creature('dragon', 350, { hue: 'gold' }),
  },
}

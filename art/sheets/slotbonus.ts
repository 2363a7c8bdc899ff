import type { Sheet } from '../sheet'
import { raised } from '../things/icons'
import {
  closedChest,
  closedDoor,
  emptyChest,
  fullChest,
  hiddenCard,
  losingCard,
  openDoor,
  shelf,
  winningCard,
} from '../things/treasure'

/** The bonus games and the double-up of the five-reel slots. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    'slot-chest': closedChest,
    'slot-chest-full': fullChest,
    'slot-chest-empty': emptyChest,
    'slot-key': raised('key', 84),
    'slot-shelf': shelf,
    'slot-door': closedDoor,
    'slot-door-open': openDoor,
    'slot-card': hiddenCard,
    'slot-card-won': winningCard,
    'slot-card-lost': losingCard,
  },
}

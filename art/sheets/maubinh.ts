import type { Sheet } from '../sheet'
import { handPlate, setLine, tray } from '../things/handTable'

/** Where the player arranges his thirteen cards, and where all hands are compared. */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 85,
  drawings: {
    'maubinh-tray': tray(924, 664, true),
    'maubinh-tray-wide': tray(1350, 520, false),
    'maubinh-plate': handPlate,
    'maubinh-line': setLine,
  },
}

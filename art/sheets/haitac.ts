import type { Sheet } from '../sheet'
import { cove } from '../things/cove'
import { raised } from '../things/icons'
import { reelFrame, type SlotSymbol, streak, symbol, tallSymbol } from '../things/reels'
import {
  closedChest,
  closedDoor,
  emptyChest,
  fullChest,
  hiddenCard,
  losingCard,
  openDoor,
  winningCard,
} from '../things/treasure'

const symbols: SlotSymbol[] = [
  { icon: 'skull', plate: 'red', name: 'WILD' },
  { icon: 'compass', plate: 'jade', name: 'FREE' },
  { icon: 'world-map', plate: 'violet', name: 'BONUS' },
  { icon: 'coin', plate: 'gold', name: 'HŨ' },
  { icon: 'parrot' },
  { icon: 'crossed-swords' },
  { icon: 'anchor' },
  { icon: 'bomb' },
  { icon: 'sailboat' },
  { icon: 'spiral-shell' },
]

export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    'haitac-scene': cove,
    'haitac-frame': reelFrame([0, '#04202f'], [0.18, '#0f5468'], [0.5, '#187a8a'], [0.82, '#0f5468'], [1, '#04202f']),
    ...Object.fromEntries(
      symbols.flatMap((each, at) => [
        [`haitac-${at + 1}`, symbol(each)],
        [`haitac-${at + 1}-streak`, streak(each)],
      ]),
    ),
    'haitac-wild': tallSymbol(symbols[0]!),
    'haitac-mascot': raised('parrot', 180),
    'haitac-chest': closedChest,
    'haitac-chest-full': fullChest,
    'haitac-chest-empty': emptyChest,
    'haitac-door': closedDoor,
    'haitac-door-open': openDoor,
    'haitac-card': hiddenCard,
    'haitac-card-won': winningCard,
    'haitac-card-lost': losingCard,
  },
}

import type { Sheet } from '../sheet'
import { cove, uprightCove } from '../things/cove'
import { raised } from '../things/icons'
import { reelFrame, type SlotSymbol, symbolsOf, tallSymbol } from '../things/reels'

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
    'haitac-scene-upright': uprightCove,
    'haitac-frame': reelFrame([0, '#04202f'], [0.18, '#0f5468'], [0.5, '#187a8a'], [0.82, '#0f5468'], [1, '#04202f']),
    'haitac-frame-free': reelFrame(
      [0, '#1c0840'],
      [0.18, '#4d2494'],
      [0.5, '#8152d8'],
      [0.82, '#4d2494'],
      [1, '#1c0840'],
    ),
    ...symbolsOf('haitac', symbols),
    'haitac-wild': tallSymbol(symbols[0]!),
    'haitac-mascot': raised('parrot', 180, 26),
  },
}

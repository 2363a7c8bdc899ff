/*
 * Draws the natra slot: its scene in two shapes, the reel frame, the symbols and a large dragon as
 * mascot.
 */
import type { Sheet } from '../sheet'
import { raised } from '../things/icons'
import { lake, uprightLake } from '../things/lotusLake'
import { reelFrame, type SlotSymbol, symbolsOf } from '../things/reels'

const glow = '#ffb45c'
/**
 * The first three symbols carry a plate and a name, the other four only a glow. `dragon` is used
 * again for the mascot.
 */
const symbols: readonly SlotSymbol[] = [
  { icon: 'fire', plate: 'gold', name: 'HŨ' },
  { icon: 'lotus', plate: 'jade', name: 'FREE' },
  { icon: 'dragon', plate: 'violet', name: 'BONUS' },
  { icon: 'trident-emblem', glow },
  { icon: 'folding-hand-fan', glow },
  { icon: 'bell', glow },
  { icon: 'peach', glow },
]

export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    'natra-scene': lake,
    'natra-scene-upright': uprightLake,
    'natra-frame': reelFrame([0, '#2a0612'], [0.18, '#6b1226'], [0.5, '#a82a24'], [0.82, '#6b1226'], [1, '#2a0612']),
    ...symbolsOf('natra', symbols),
    'natra-mascot': raised('dragon', 180, 26),
  },
}

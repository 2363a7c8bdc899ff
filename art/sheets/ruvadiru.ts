/*
 * Draws the ruvadiru slot: its scene in two shapes, the reel frame, the symbols, and a dragon
 * medal as mascot with its seals.
 */
import { group } from '../kit/shape'
import type { Sheet } from '../sheet'
import { dragonMedal, dragonSeal, turnedSeal } from '../things/dragonMedal'
import { pass, uprightPass } from '../things/dragonPass'
import { reelFrame, type SlotSymbol, symbolsOf } from '../things/reels'

/**
 * Three symbols have a plate and a name. The last four differ only in their icon and share one
 * glow.
 */
const symbols: readonly SlotSymbol[] = [
  { icon: 'dragon', plate: 'gold', name: 'HŨ' },
  { icon: 'crown', plate: 'jade', name: 'FREE' },
  { icon: 'shield', plate: 'violet', name: 'BONUS' },
  ...['crossed-swords', 'horse-face', 'eagle', 'scroll'].map(icon => ({ icon, glow: '#d9f59a' })),
]

export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    'ruvadiru-scene': pass,
    'ruvadiru-scene-upright': uprightPass,
    'ruvadiru-frame': reelFrame([0, '#04211c'], [0.18, '#0a4a3c'], [0.5, '#1a7d58'], [0.82, '#0a4a3c'], [1, '#04211c']),
    ...symbolsOf('ruvadiru', symbols),
    'ruvadiru-mascot': {
      width: 180,
      height: 180,
      pad: 6,
      // The medal is drawn around 0, 0, so the group first moves that point near the middle of the
      // 180 by 180 picture and enlarges it.
      draw: into => dragonMedal(group(into, 90, 88, { scale: 1.42 }), 0, 0),
    },
    'ruvadiru-seal': dragonSeal,
    'ruvadiru-seal-turned': turnedSeal,
  },
}

/*
 * Draws the thuycung slot: its scene in two shapes, the reel frame, the symbols and a large
 * octopus as mascot.
 */
import type { Sheet } from '../sheet'
import { raised } from '../things/icons'
import { reelFrame, type SlotSymbol, symbolsOf } from '../things/reels'
import { palace, uprightPalace } from '../things/seaPalace'

/**
 * Four symbols carry a plate and a name. The five sea animals have neither plate nor glow, so
 * `symbolsOf` gets only their icon.
 */
const symbols: readonly SlotSymbol[] = [
  { icon: 'trident-emblem', plate: 'red', name: 'WILD' },
  { icon: 'oyster', plate: 'jade', name: 'FREE' },
  { icon: 'amphora', plate: 'violet', name: 'BONUS' },
  { icon: 'coin', plate: 'gold', name: 'HŨ' },
  { icon: 'dolphin' },
  { icon: 'turtle' },
  { icon: 'tropical-fish' },
  { icon: 'octopus' },
  { icon: 'jellyfish' },
]

export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    'thuycung-scene': palace,
    'thuycung-scene-upright': uprightPalace,
    'thuycung-frame': reelFrame([0, '#061a52'], [0.18, '#0b2e78'], [0.5, '#0f3f95'], [0.82, '#0b2e78'], [1, '#061a52']),
    ...symbolsOf('thuycung', symbols),
    'thuycung-mascot': raised('octopus', 180, 26),
  },
}

/*
 * Draws the thantai slot: its scene in two shapes, the reel frame, the symbols, the pieces to
 * collect, a money bag as mascot and the god of wealth.
 */
import type { Sheet } from '../sheet'
import { godOfWealth } from '../things/godOfWealth'
import { raised } from '../things/icons'
import { reelFrame, type SlotSymbol, symbolsOf } from '../things/reels'
import { temple, uprightTemple } from '../things/templeGate'

/**
 * The first three symbols carry a plate and a name, the last four share one glow.
 */
const symbols: readonly SlotSymbol[] = [
  { icon: 'coin', plate: 'gold', name: 'HŨ' },
  { icon: 'red-envelope', plate: 'jade', name: 'FREE' },
  { icon: 'wrapped-gift', plate: 'violet', name: 'BONUS' },
  ...['crown', 'firecracker', 'red-paper-lantern', 'tangerine'].map(icon => ({ icon, glow: '#ffd667' })),
]

/** The things that players collect with their spins, in the order of the bar. */
const antiques = ['amphora', 'teapot', 'scroll', 'ring', 'bell', 'folding-hand-fan', 'old-key', 'gem-stone', 'dragon']

/**
 * Pieces are numbered from 1 in the order of `antiques`, so `thantai-piece-1` is the amphora and
 * `thantai-piece-9` the dragon. Inserting one renumbers all that follow.
 */
export const sheet: Sheet = {
  scale: 1.5,
  quality: 80,
  drawings: {
    'thantai-scene': temple,
    'thantai-scene-upright': uprightTemple,
    'thantai-frame': reelFrame([0, '#2a0610'], [0.18, '#6a1219'], [0.5, '#a32a24'], [0.82, '#6a1219'], [1, '#2a0610']),
    ...symbolsOf('thantai', symbols),
    ...Object.fromEntries(antiques.map((icon, at) => [`thantai-piece-${at + 1}`, raised(icon, 80)])),
    'thantai-mascot': raised('money-bag', 180, 26),
    'thantai-god': godOfWealth,
  },
}

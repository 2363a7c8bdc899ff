/*
 * Draws the sicbo table and two pictures for each kind of gate, the gate and its winning state.
 * Sizes come from the game's own places, so pictures and layout agree.
 */
import { type SicboFace, sizes } from '../../src/games/tables/sicbo/places'
import type { Sheet } from '../sheet'
import { box, felts, gate, gateWon, table } from '../things/liveTable'

/**
 * The `Record` type demands colours for every face, and `faces` is read from these keys, so a new
 * face cannot be forgotten.
 */
const colours: Readonly<Record<SicboFace, readonly [string, string]>> = {
  big: ['#e0503f', '#8f1c34'],
  small: ['#4a8cff', '#1f45b8'],
  half: ['#6a4fd8', '#2d1f86'],
  triple: ['#7a4fdc', '#3a1d8c'],
  anyTriple: ['#a34fe0', '#561a9c'],
  face: ['#2f7fe0', '#153f9c'],
  total: ['#2b3a96', '#131a55'],
  mixed: ['#2767c4', '#123384'],
}
const faces = Object.keys(colours) as SicboFace[]
/**
 * Judged by height alone. Large gates get the wider corners and a light.
 */
const isLarge = (face: SicboFace) => sizes[face][1] > 100
const cornersOf = (face: SicboFace) => box(...sizes[face], isLarge(face) ? 22 : 14)

export const sheet: Sheet = {
  scale: 1.5,
  quality: 82,
  drawings: {
    'sicbo-table': table(1064, 556, 60, felts.azure, 12),
    ...Object.fromEntries(
      faces.flatMap(face => {
        const [width, height] = sizes[face]
        // Both pictures share these corners so that the winning one fits exactly over its gate.
        const corners = cornersOf(face)
        const light = isLarge(face) ? ([width / 2, 34, 420] as const) : undefined
        return [
          [`sicbo-gate-${face}`, gate(width, height, { corners, colours: colours[face], ...(light && { light }) })],
          [`sicbo-won-${face}`, gateWon(width, height, corners)],
        ]
      }),
    ),
  },
}

import { areas, type RingArea } from '../../src/games/tables/baccarat/areas'
import { BacaratBetSite } from '../../src/games/tables/baccarat/rules'
import type { Drawing, Sheet } from '../sheet'
import { felts, gate, gateWon, scorePlate, table } from '../things/liveTable'

const azure = ['#3f7fe8', '#1c3c9c'] as const
const red = ['#d8433f', '#8c1934'] as const
const colours = {
  [BacaratBetSite.PLAYER_PAIR]: azure,
  [BacaratBetSite.PLAYER]: azure,
  [BacaratBetSite.TIE]: ['#1fae83', '#0a5a4c'],
  [BacaratBetSite.BANKER]: red,
  [BacaratBetSite.BANKER_PAIR]: red,
} as const

const drawn = (name: string, draw: (area: RingArea) => Drawing) =>
  Object.fromEntries(areas.map(area => [`baccarat-${name}-${area.gate}`, draw(area)]))

export const sheet: Sheet = {
  scale: 1.25,
  quality: 82,
  drawings: {
    'baccarat-table': table(1096, 500, 150, felts.violet),
    ...drawn('gate', ({ width, height, corners, tilt, gate: side }) =>
      gate(width, height, {
        corners,
        colours: colours[side],
        light: [width / 2 + tilt.x, height / 2 - tilt.y - 30, 460],
      }),
    ),
    ...drawn('won', ({ width, height, corners }) => gateWon(width, height, corners)),
    'score-won': scorePlate(true),
    'score-lost': scorePlate(false),
  },
}

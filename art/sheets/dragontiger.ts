import type { Sheet } from '../sheet'
import { beast } from '../things/dragonTiger'
import { box, felts, gate, gateWon, table } from '../things/liveTable'

const [wide, narrow] = [box(356, 224, 28), box(204, 224, 28)]

export const sheet: Sheet = {
  scale: 1.25,
  quality: 82,
  drawings: {
    'dragontiger-table': table(1096, 500, 150, felts.azure),
    'dragontiger-dragon-gate': gate(356, 224, {
      corners: wide,
      colours: ['#d8433f', '#7d1630'],
      light: [90, 106, 620],
    }),
    'dragontiger-tiger-gate': gate(356, 224, {
      corners: wide,
      colours: ['#e39a2f', '#8a3f12'],
      light: [266, 106, 620],
    }),
    'dragontiger-tie-gate': gate(204, 224, { corners: narrow, colours: ['#1fae83', '#0a5a4c'], light: [102, 60, 420] }),
    'dragontiger-gate-won': gateWon(356, 224, wide),
    'dragontiger-tie-won': gateWon(204, 224, narrow),
    'dragontiger-dragon': beast('dragon-face'),
    'dragontiger-tiger': beast('tiger-face'),
  },
}

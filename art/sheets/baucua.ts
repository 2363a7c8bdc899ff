import { each, type Sheet } from '../sheet'
import { animalDie, animalSign, animals } from '../things/bauCua'
import { box, gate, gateWon, table } from '../things/liveTable'

const corners = box(296, 140, 24)
const amber = { cloth: ['#c07a1e', '#8a4716', '#4a230c'], seam: '#241004', line: '#ffd98a' } as const

export const sheet: Sheet = {
  scale: 1.5,
  quality: 82,
  drawings: {
    'baucua-table': table(1096, 500, 150, amber),
    'baucua-gate': gate(296, 140, { corners, colours: ['#c06c14', '#74300e'], light: [82, 58, 400] }),
    'baucua-gate-won': gateWon(296, 140, corners),
    ...each(animals, 'baucua-animal', animalSign),
    ...each(animals, 'baucua-die', animalDie),
  },
}

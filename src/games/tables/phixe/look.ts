import { numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { GateLook } from '../kit/GateView'
import { besideTable } from '../kit/places'
import type { TableLook } from '../kit/TableWindow'
import { carGates, carName, isGold, makeOf } from './rules'

const step = 160

/**
 * The sign of the make is at the right. Name, chips and sum are one below the other at the left, because an amount such
 * as "270.6K" and the name do not fit side by side.
 */
const gateOf = (gate: number): GateLook => ({
  gate,
  caption: carName(gate),
  x: (((gate - 1) % 4) - 1.5) * step,
  y: isGold(gate) ? 94 : -16,
  width: 154,
  height: 102,
  face: numberedFrame('phixe-gate', gate),
  won: 'phixe-gate-won',
  title: new Node({
    children: [
      picture(numberedFrame('phixe-medal', gate), { x: 40, y: 2, width: 62, height: 62 }),
      text(makeOf(gate), 'heading', { x: -66, y: 33, size: 20, anchor: [0, 0.5] }),
    ],
  }),
  chips: { x: -36, y: 3, width: 28, height: 2 },
  total: { x: -32, y: -28, size: 21, short: true },
  stake: { x: 40, y: -48, size: 20 },
})

export const look = (): TableLook => ({
  gates: carGates.map(gateOf),
  names: 'whole',
  seats: [
    { x: -590, y: -290 },
    besideTable(612, -112),
    besideTable(612, 26),
    besideTable(612, 164),
    besideTable(-612, -112),
    besideTable(-612, 26),
    besideTable(-612, 164),
  ],
  crowd: { x: 640, y: -328 },
  dealer: { x: 0, y: 173 },
  chipSize: 36,
  chips: { count: 9, step: 84, size: 76, x: -80, y: -330 },
  repeats: { x: 448, y: -330, width: 124, isRow: true },
})

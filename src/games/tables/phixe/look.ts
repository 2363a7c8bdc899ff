/*
 * Describes where everything stands at this table and how each gate looks. `look` builds one entry
 * per gate with `gateOf`, whose place follows from the gate's number and whose row and title
 * colour follow from `isGold`.
 */
import { numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { GateLook } from '../kit/GateView'
import { besideTable } from '../kit/places'
import type { TableLook } from '../kit/TableWindow'
import { carGates, carName, carOdds, isGold, makeOf } from './rules'

/**
 * The distance between gates in a row. Gates 1 to 4 stand at x -240, -80, 80 and 240, and gate 5
 * begins at -240 again.
 */
const step = 160

const silver = '#dfe3f8'

/** The name and what the car pays stand above its sign at the right, and the chips and their sum at the left. */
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
      picture(numberedFrame('phixe-medal', gate), { x: 43, y: -8, width: 54, height: 54 }),
      text(makeOf(gate), 'heading', {
        x: -67,
        y: 33,
        size: 24,
        anchor: [0, 0.5],
        colour: isGold(gate) ? colour.gold300 : silver,
      }),
      text(`1:${carOdds}`, 'strong', { x: 67, y: 33, size: 20, anchor: [1, 0.5] }),
    ],
  }),
  chips: { x: -34, y: 1, width: 28, height: 2 },
  total: { x: -32, y: -30, size: 21, short: true },
  stake: { x: 40, y: -48, size: 20 },
})

/**
 * A function and not a constant, because the titles of the gates are nodes: each call makes new
 * ones. The seven places in `seats` follow the order of the table's seats, so the first is the
 * player's own.
 */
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

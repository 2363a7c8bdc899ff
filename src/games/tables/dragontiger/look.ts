/*
 * Describes where the three gates stand and how they look. The beast gates come from one function
 * that mirrors them by side, and the tie gate stands between them at x = 0. look builds the gates
 * anew on each call.
 */
import { text } from '#engine/widgets/label'
import type { GateLook } from '../kit/GateView'
import { oval } from '../kit/places'
import type { TableLook } from '../kit/TableWindow'
import { type Beast, beastOf } from './beasts'
import { DragonTigerBetSide, sideNames } from './rules'

const { RONG, HOA, HO } = DragonTigerBetSide
/**
 * Shared by the three gates, so that they stand in one row.
 */
const y = -32
const height = 224

/** A gate with its animal at the outer side, and the name and the chips beside it. */
function beast(gate: Beast, side: -1 | 1): GateLook {
  const name = gate === RONG ? 'dragon' : 'tiger'
  // Opposite in sign to the figure's x: on the dragon's gate the texts and chips stand at 62,
  // towards the middle, and the figure at -88.
  const x = -side * 62
  return {
    gate,
    caption: sideNames[gate]!,
    x: side * 290,
    y,
    width: 356,
    height,
    face: `dragontiger-${name}-gate`,
    won: 'dragontiger-gate-won',
    figure: { ...beastOf(gate, 150), x: side * 88, y: 6 },
    title: text(sideNames[gate]!, 'display', { x, y: 68, size: 54 }),
    chips: { x, y: -1, width: 112, height: 34 },
    total: { x, y: -66, size: 28 },
    stake: { x, full: true },
  }
}

const tie = (): GateLook => ({
  gate: HOA,
  caption: sideNames[HOA]!,
  x: 0,
  y,
  width: 204,
  height,
  face: 'dragontiger-tie-gate',
  won: 'dragontiger-tie-won',
  title: text(sideNames[HOA]!, 'display', { y: 68, size: 50 }),
  chips: { x: 0, y: -1, width: 108, height: 34 },
  total: { y: -66, size: 26 },
  stake: { full: true },
})

export const look = (): TableLook => ({
  gates: [beast(RONG, -1), tie(), beast(HO, 1)],
  ...oval,
  dealer: { x: 25, y: 280 },
  chipSize: 46,
})

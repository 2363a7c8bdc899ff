/*
 * Lays the six gates out in a grid and puts the oval places of the table around them. One helper
 * builds a gate from its side and its place, so all gates share the same sizes and offsets inside.
 */
import { text } from '#engine/widgets/label'
import type { GateLook } from '../kit/GateView'
import { oval } from '../kit/places'
import type { TableLook } from '../kit/TableWindow'
import { animalOf } from './animals'
import { animalNames, BauCuaBetSide } from './rules'

/**
 * Columns are 308 apart with gates 296 wide, and rows 152 apart with gates 140 high. Both leave a
 * gap of 12, so these numbers and the gate's size change together.
 */
const columns = [-308, 0, 308] as const
const rows = [54, -98] as const

/** A gate shows the animal at the left, and its name and the chips beside it. */
const animal = (gate: BauCuaBetSide, x: number, y: number): GateLook => ({
  gate,
  caption: animalNames[gate]!,
  x,
  y,
  width: 296,
  height: 140,
  face: 'baucua-gate',
  won: 'baucua-gate-won',
  figure: { ...animalOf(gate), x: -86, y: 2 },
  title: text(animalNames[gate]!, 'heading', { x: 56, y: 40, size: 34 }),
  chips: { x: 56, y: -4, width: 130, height: 4 },
  total: { x: 56, y: -44, size: 24 },
  stake: { x: 56, full: true },
})

export const look = (): TableLook => ({
  gates: [
    animal(BauCuaBetSide.Deer, columns[0], rows[0]),
    animal(BauCuaBetSide.Gourd, columns[1], rows[0]),
    animal(BauCuaBetSide.Rooster, columns[2], rows[0]),
    animal(BauCuaBetSide.Fish, columns[0], rows[1]),
    animal(BauCuaBetSide.Crab, columns[1], rows[1]),
    animal(BauCuaBetSide.Lobster, columns[2], rows[1]),
  ],
  ...oval,
  dealer: { x: 0, y: 230 },
  chipSize: 42,
})

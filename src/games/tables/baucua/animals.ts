/*
 * Gives each bet side an animal figure that breathes while it waits, dances when its gate wins and
 * turns dim when it loses. One table holds what differs between the animals, and the exported
 * function makes the clips and their names from a row of it.
 */
import type { Clip } from '#engine/clips'
import { numberedFrame } from '#engine/frames'
import { cycle, type GateFigureLook, standing } from '../kit/GateFigure'
import { BauCuaBetSide } from './rules'

interface Animal {
  /**
   * The start of the clip names: "cua" leads to "cua_idle", "cua_win" and "cua_fade".
   */
  readonly name: string
  /** Seconds of a breath. They differ, so that the animals do not move in step. */
  readonly breath: number
  readonly dance: Clip
}

/**
 * The type demands a row for each bet side, so a new side without an animal does not compile.
 */
const animals: Readonly<Record<BauCuaBetSide, Animal>> = {
  [BauCuaBetSide.Gourd]: {
    name: 'bau',
    breath: 3.1,
    dance: cycle(0.9, { angle: [-13, 13], scaleY: [0.96, 1.05, 0.96, 1.05] }),
  },
  [BauCuaBetSide.Crab]: {
    name: 'cua',
    breath: 2.7,
    dance: cycle(0.8, { x: [-12, 0, 12, 0], y: [0, 9, 0, 9], angle: [-7, 0, 7, 0] }),
  },
  [BauCuaBetSide.Fish]: {
    name: 'ca',
    breath: 2.4,
    dance: cycle(1, { x: [8, -8], y: [10, 2, 14, 0], angle: [-9, 9, -5, 9] }),
  },
  [BauCuaBetSide.Rooster]: {
    name: 'ga',
    breath: 2.9,
    dance: cycle(0.9, { angle: [0, -15, -2, -15, 5], scaleY: [1.08, 0.98, 1, 0.98, 1.1] }),
  },
  [BauCuaBetSide.Lobster]: {
    name: 'tom',
    breath: 2.5,
    dance: cycle(0.7, { x: [-6, 8], scaleX: [1.08, 0.9], angle: [-6, 8] }),
  },
  [BauCuaBetSide.Deer]: {
    name: 'nai',
    breath: 3.3,
    dance: cycle(0.7, { y: [0, 18], scaleY: [0.93, 1.05], angle: [-5, 5] }),
  },
}

const size = 110

/** The animal of a gate, with its movements. */
export function animalOf(side: BauCuaBetSide): Omit<GateFigureLook, 'x' | 'y'> {
  const { name, breath, dance } = animals[side]
  const moves = { idle: `${name}_idle`, won: `${name}_win`, lost: `${name}_fade` }
  // The names in `moves` are also the keys here, so the figure finds its clips. A lost gate
  // breathes half as slowly again: the gourd's 3.1 seconds become 4.65.
  const data = standing(numberedFrame('baucua-animal', side), size, {
    [moves.idle]: cycle(breath, { scaleY: [1, 1.04], angle: [-1.5, 1.5] }),
    [moves.won]: dance,
    [moves.lost]: cycle(breath * 1.5, { scaleY: [0.94, 0.96], opacity: [100] }),
  })
  return { data, moves }
}

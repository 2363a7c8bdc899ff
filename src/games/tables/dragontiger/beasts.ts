import type { FrameName } from '#engine/frames'
import { cycle, type GateFigureLook, standing } from '../kit/GateFigure'
import { DragonTigerBetSide } from './rules'

export type Beast = typeof DragonTigerBetSide.RONG | typeof DragonTigerBetSide.HO

/** Seconds for which the winner stands in the middle of the table. After that it dances on its gate. */
export const winnerSeconds = 1.7

const { RONG, HO } = DragonTigerBetSide

export const beastFrames: Readonly<Record<Beast, FrameName>> = {
  [RONG]: 'dragontiger-dragon',
  [HO]: 'dragontiger-tiger',
}

/** The dragon is drawn looking to the left. Here it looks at the tiger. */
export const facing: Readonly<Record<Beast, 1 | -1>> = { [RONG]: -1, [HO]: 1 }

export function beastOf(beast: Beast, size: number): Omit<GateFigureLook, 'x' | 'y'> {
  const name = beast === RONG ? 'rong' : 'ho'
  const moves = { idle: `${name}_loop`, won: `${name}_win`, lost: `${name}_thua` }
  const data = standing(
    beastFrames[beast],
    size,
    {
      [moves.idle]: cycle(beast === RONG ? 3 : 2.6, { scaleY: [1, 1.035], angle: [-1.5, 1.5] }),
      [moves.won]: cycle(0.8, { y: [0, 12], angle: [-7, 7], scaleY: [0.96, 1.08], scaleX: [1.05, 1] }),
      [moves.lost]: cycle(3.6, {
        y: [-8],
        angle: [facing[beast] * 11, facing[beast] * 14],
        scaleY: [0.86, 0.89],
        opacity: [130],
      }),
    },
    facing[beast],
  )
  return { data, moves, wait: winnerSeconds }
}

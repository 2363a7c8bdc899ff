/*
 * Describes where the six gates, the dealer and the chips lie and how each gate is drawn. The two
 * large gates mirror each other around the middle, and the four small ones stand in a row below
 * them. Two helpers hold the sizes that gates of one kind share, so look passes only what differs.
 */
import type { FrameName } from '#engine/frames'
import { row } from '#engine/layout'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { GateLook } from '../kit/GateView'
import { oval } from '../kit/places'
import type { TableLook } from '../kit/TableWindow'
import { XXGate } from './rules'

/** The inner side of this gate is cut out for the dial, so name, chips and sum stand a little further out. */
function large(gate: number, side: -1 | 1, name: string): GateLook {
  // The sign of side mirrors the whole gate: -1 puts it at -235 with its contents at -34, and 1
  // puts it at 235 with its contents at 34.
  const frame: FrameName = side < 0 ? 'xocdia-even' : 'xocdia-odd'
  const x = side * 34
  return {
    gate,
    caption: name,
    x: side * 235,
    y: 117,
    width: 430,
    height: 190,
    face: frame,
    won: `${frame}-won` as FrameName,
    title: text(name, 'display', { x, y: 55, size: 46 }),
    chips: { x, y: 0, width: 220, height: 26 },
    total: { x, y: -60, size: 27 },
    stake: { x },
  }
}

/** A small gate shows its four coins instead of a name. */
function small(gate: number, blacks: number, x: number, caption: string): GateLook {
  // The black coins come first. A gate with 1 black coin shows one black and three white, which is
  // why its caption is "Ba trắng".
  const coins = [0, 1, 2, 3].map(i => picture(i < blacks ? 'coin-black' : 'coin-white', { width: 33, height: 33 }))
  return {
    gate,
    caption,
    x,
    y: -72,
    width: 212,
    height: 138,
    face: 'xocdia-small',
    won: 'xocdia-small-won',
    title: row({ gap: 5, y: 48 }, coins),
    chips: { x: 0, y: 5, width: 140, height: 12 },
    total: { y: -41, size: 22 },
  }
}

/**
 * A function and not a constant, because the titles are nodes that are destroyed with the window.
 * Each window needs new ones.
 */
export const look = (): TableLook => ({
  gates: [
    large(XXGate.EVEN, -1, 'CHẴN'),
    large(XXGate.ODD, 1, 'LẺ'),
    small(XXGate.FOUR_UP, 4, -344, 'Bốn đen'),
    small(XXGate.FOUR_DOWN, 0, -115, 'Bốn trắng'),
    small(XXGate.THREE_DOWN, 1, 115, 'Ba trắng'),
    small(XXGate.THREE_UP, 3, 344, 'Ba đen'),
  ],
  ...oval,
  dealer: { x: 0, y: 200 },
  chipSize: 44,
})

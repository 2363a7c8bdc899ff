/*
 * Computes where each gate lies on a board that is 1000 wide and centred on x = 0. `placeOf` picks
 * a drawing and a centre for a bet, and `sizes` gives the extent of that drawing. The result keeps
 * the order of `sicboGates`.
 */
import { type SicboBet, sicboGates } from './gates'

const width = 1000
const gap = 8

/** The drawings of the gates. Bets of several kinds use the same one. */
export type SicboFace = 'big' | 'small' | 'half' | 'triple' | 'anyTriple' | 'face' | 'total' | 'mixed'

export interface GatePlace {
  readonly id: number
  readonly bet: SicboBet
  readonly face: SicboFace
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

type Size = readonly [width: number, height: number]

/** The width of each gate, if this many equal gates stand in a row between two sides. */
const each = (from: number, to: number, count: number) => (to - from - gap * (count - 1)) / count

/**
 * Sums get (1000 - 13 * 8) / 14 = 64 each. The inner edges of the triples, -92 and 92, leave a gap
 * of 8 beside the 168 wide gate between them.
 */
export const sizes: Readonly<Record<SicboFace, Size>> = {
  big: [208, 128],
  small: [208, 128],
  half: [196, 128],
  triple: [each(-500, -92, 3), 76],
  anyTriple: [168, 76],
  face: [each(-500, -10, 6), 76],
  total: [each(-width / 2, width / 2, 14), 76],
  mixed: [each(-width / 2, width / 2, 15), 96],
}

/**
 * `at` counts from 0 and the result is the centre of the gate. The pair of threes lies at -500 +
 * 37.5 + 2 * 83 = -296.5.
 */
const inRow = (at: number, from: number, [wide]: Size) => from + wide / 2 + at * (wide + gap)

/**
 * `at` matters only for mixed pairs. The other kinds find their column from the face or the sum.
 */
function placeOf(bet: SicboBet, at: number): Pick<GatePlace, 'face' | 'x' | 'y'> {
  switch (bet.kind) {
    case 'big':
      return { face: 'big', x: -396, y: 212 }
    case 'small':
      return { face: 'small', x: 396, y: 212 }
    case 'even':
      return { face: 'half', x: -186, y: 212 }
    case 'odd':
      return { face: 'half', x: 186, y: 212 }
    case 'anyTriple':
      return { face: 'anyTriple', x: 0, y: 98 }
    case 'triple':
      // Faces 1 to 3 stand on the left and 4 to 6 on the right. Face 5 is the second on its side,
      // with its centre at 296.
      return { face: 'triple', x: inRow((bet.face - 1) % 3, bet.face < 4 ? -500 : 92, sizes.triple), y: 98 }
    case 'pair':
      return { face: 'face', x: inRow(bet.face - 1, -500, sizes.face), y: 14 }
    case 'single':
      return { face: 'face', x: inRow(bet.face - 1, 10, sizes.face), y: 14 }
    case 'total':
      return { face: 'total', x: inRow(bet.sum - 4, -500, sizes.total), y: -70 }
    case 'mixed':
      return { face: 'mixed', x: inRow(at, -500, sizes.mixed), y: -164 }
  }
}

const mixedGates = sicboGates.filter(({ bet }) => bet.kind === 'mixed')

/** The places of all gates on the board. */
export const places: readonly GatePlace[] = sicboGates.map(gate => {
  // `indexOf` compares objects, which works because the filtered list holds the same gates. It
  // gives -1 for other kinds, which do not use it.
  const place = placeOf(gate.bet, mixedGates.indexOf(gate))
  const [wide, height] = sizes[place.face]
  return { ...gate, ...place, width: wide, height }
})

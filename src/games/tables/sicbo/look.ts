/*
 * Describes how the board looks: gates, seats, dealer, crowd and chips. Each entry of `places`
 * passes through `gateOf`, which adds a caption, a title and room for the chips to its position.
 * What a title shows depends on the kind of bet, and the layout inside a gate depends on its
 * height.
 */
import { type FrameName, numberedFrame } from '#engine/frames'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import type { GateLook } from '../kit/GateView'
import { besideTable } from '../kit/places'
import type { TableLook } from '../kit/TableWindow'
import type { SicboBet } from './gates'
import { type GatePlace, places } from './places'

const names = { big: 'TÀI', small: 'XỈU', even: 'CHẴN', odd: 'LẺ', anyTriple: 'BÃO' } as const
const kinds = { single: 'Mặt', pair: 'Đôi', triple: 'Bộ ba' } as const

/**
 * Sums and mixed pairs are handled first. Of the remaining bets only those on one face have a
 * `face`, so the last line can tell "Đôi 3" from a general bet such as "TÀI".
 */
export function captionOf(bet: SicboBet): string {
  if (bet.kind === 'total') return `Tổng ${bet.sum}`
  if (bet.kind === 'mixed') return `Cặp ${bet.faces.join('-')}`
  return 'face' in bet ? `${kinds[bet.kind]} ${bet.face}` : names[bet.kind]
}

const dice = (faces: readonly number[], size: number, gap: number) =>
  row(
    { gap },
    faces.map(face => picture(numberedFrame('die', face), { width: size, height: size })),
  )

function titleOf(bet: SicboBet): Node {
  switch (bet.kind) {
    case 'single':
      return dice([bet.face], 48, 0)
    case 'pair':
      return dice([bet.face, bet.face], 30, 2)
    case 'triple':
      return dice([bet.face, bet.face, bet.face], 36, 2)
    case 'mixed':
      // The two dice stand one above the other, because a mixed gate is only about 59 wide. Their
      // centres are 35 apart, which leaves 3 between dice of 32.
      return new Node({
        children: bet.faces.map((face, i) =>
          picture(numberedFrame('die', face), { width: 32, height: 32, y: i ? -10 : 25 }),
        ),
      })
    case 'total':
      return new Node({ children: [text(String(bet.sum), 'heading', { size: 38, y: 5 })] })
    case 'anyTriple':
      return new Node({ children: [text(names.anyTriple, 'display', { size: 38 })] })
    // Big, small, even and odd are left for this case. Their title sits higher, above the chips
    // and the total in the lower part of the gate.
    default:
      return new Node({ children: [text(names[bet.kind], 'display', { size: 42, y: 31 })] })
  }
}

/** On small gates the chips lie in the lower corners. Only large gates show the sum of all players' bets. */
function gateOf({ id, bet, face, ...place }: GatePlace): GateLook {
  // The heights in use are 76, 96 and 128, so only big, small, even and odd are large. The small
  // layout is measured from the edges: in a gate 96 high the chips lie at 14 - 48 = -34 and the
  // stake at -42.
  const { width, height } = place
  const isLarge = height > 100
  return {
    ...place,
    gate: id,
    caption: captionOf(bet),
    face: `sicbo-gate-${face}` as FrameName,
    won: `sicbo-won-${face}` as FrameName,
    title: titleOf(bet),
    chipSize: isLarge ? 38 : 20,
    chips: isLarge
      ? { x: 42, y: -23, width: 84, height: 8 }
      : { x: width / 2 - 14, y: 14 - height / 2, width: 6, height: 4 },
    ...(isLarge && { total: { x: -58, y: -23, size: 25, short: true } }),
    stake: isLarge ? {} : { y: 6 - height / 2, size: 20 },
  }
}

/**
 * A function and not a constant, because `gateOf` creates title nodes and each table needs its
 * own.
 */
export const look = (): TableLook => ({
  gates: places.map(gateOf),
  names: 'whole',
  seats: [
    { x: -588, y: -296 },
    besideTable(-604, -116),
    besideTable(-604, 19),
    besideTable(-604, 155),
    besideTable(604, 155),
    besideTable(604, 19),
    besideTable(604, -116),
  ],
  crowd: { x: 640, y: -230 },
  dealer: { x: 0, y: 280 },
  chipSize: 38,
  chips: { count: 4, step: 76, size: 70, x: -274, y: -328 },
  repeats: { x: 66, y: -330, width: 124, isRow: true },
})

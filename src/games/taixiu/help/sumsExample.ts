/*
 * Builds a row with two panels, one for each side, that show the side's name, its range of sums
 * and three dice as an example.
 */
import { ruleSize } from '#core/kit/play/helpWindow'
import { numberedFrame } from '#engine/frames'
import { row, stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { TaiXiuBetSide } from '../records'
import { colourOfSide } from '../sides'

/** Explains which sums win, with an example for each side. */
export function sumsExample() {
  // Two panels and the gap of 16 between them add up to ruleSize.width. The dice have to agree
  // with the range beside them: 5 + 4 + 6 = 15 and 1 + 2 + 3 = 6.
  const side = (of: TaiXiuBetSide, name: string, sums: string, dice: readonly number[]) =>
    stack({ width: (ruleSize.width - 16) / 2, height: ruleSize.height }, [
      picture('row-light', { pin: everywhere }),
      row({ gap: 26 }, [
        text(name, 'heading', { size: 44, colour: colourOfSide(of) }),
        text(sums, 'strong', { size: 26 }),
        row(
          { gap: 8 },
          dice.map(face => picture(numberedFrame('taixiu-die', face), { width: 52, height: 52 })),
        ),
      ]),
    ])
  return row({ gap: 16 }, [
    side(TaiXiuBetSide.TAI, 'TÀI', '11 đến 18', [5, 4, 6]),
    side(TaiXiuBetSide.XIU, 'XỈU', '3 đến 10', [1, 2, 3]),
  ])
}

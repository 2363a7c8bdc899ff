import { stack } from '#engine/layout'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { TaiXiuBetSide } from '../records'
import { colourOfSide, nameOfSide } from '../sides'

/** Shows how often a side has won. */
export const sideCount = (side: TaiXiuBetSide, count: number) =>
  stack({ width: 190, height: 46 }, [
    picture(side === TaiXiuBetSide.TAI ? 'taixiu-mark-tai' : 'taixiu-mark-xiu', { width: 36, height: 36, x: -76 }),
    text(nameOfSide(side), 'strong', { x: -20 }),
    numberLabel({ text: String(count), size: 34, x: 56, colour: colourOfSide(side) }),
  ])

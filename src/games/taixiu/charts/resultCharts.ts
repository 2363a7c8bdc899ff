import { grid } from '#engine/layout'
import { Node } from '#engine/node'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { chartPanel, chartSize } from '#games/kit/charts/chartPanel'
import type { SessionResult } from '../history/commands'
import { sideOf, TaiXiuBetSide } from '../records'
import { cellPlace, columnsOf, roadStep } from './road'
import { sideCount } from './sideCount'

const { TAI, XIU } = TaiXiuBetSide

function counts(results: readonly SessionResult[], side: (result: SessionResult) => TaiXiuBetSide) {
  const tai = results.filter(result => side(result) === TAI).length
  return [sideCount(TAI, tai), sideCount(XIU, results.length - tai)]
}

/** The last hundred sessions. The newest comes first. */
export function taiXiuGraph100View(results: readonly SessionResult[]) {
  const cells = results.map(({ BetSide }) =>
    picture(BetSide === TAI ? 'taixiu-mark-tai' : 'taixiu-mark-xiu', { width: 34, height: 34 }),
  )
  const board = grid({ columns: 20, gap: 9.5 }, cells)
  return chartPanel(
    `${results.length} phiên gần nhất`,
    counts(results, result => result.BetSide),
    board,
  )
}

/** Each column contains results of the same side that followed one another. */
export function taiXiuGraphCatCauView(results: readonly SessionResult[]) {
  const columns = columnsOf(results)
  const road = new Node({ x: (roadStep.x * (columns.length - 1)) / 2, y: -2 * roadStep.y })
  for (const [c, column] of columns.entries())
    for (const [i, { BetSide, DiceSum }] of column.entries()) {
      const frame = BetSide === TAI ? 'taixiu-spot-tai' : 'taixiu-spot-xiu'
      const sum = numberLabel({ text: String(DiceSum), size: 22, colour: '#ffffff' })
      const place = cellPlace(c, i, column.length)
      road.add(picture(frame, { ...place, width: 36, height: 36, children: [sum] }))
    }
  return chartPanel(
    'Soi cầu',
    counts(columns.flat(), result => sideOf(result.DiceSum)),
    new Node({ ...chartSize, children: [road] }),
  )
}

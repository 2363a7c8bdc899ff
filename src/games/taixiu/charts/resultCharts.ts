/*
 * Builds the chart panels for past sessions: a board of marks, a road of columns, a line of sums
 * and the three dice. Each function takes the results as they come and returns a finished panel
 * without changing them. The two panels that compare the sides share one way of counting, while
 * the road and the line of sums share the same numbered spot. The division into columns and the
 * place of a cell come from the road module.
 */
import { grid } from '#engine/layout'
import { Node } from '#engine/node'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { chartPanel, chartSize } from '#games/kit/charts/chartPanel'
import { lineSwitch, lineThrough, pointsOf, scrolled } from '#games/kit/charts/lineChart'
import { threeDiceChart } from '#games/kit/charts/threeDiceChart'
import type { SessionResult } from '../history/commands'
import { sideOf, TaiXiuBetSide } from '../records'
import { cellPlace, columnsOf, roadStep } from './road'
import { sideCount } from './sideCount'

const { TAI, XIU } = TaiXiuBetSide
const sumColour = '#ffae35'

/**
 * The callback decides which side a result belongs to. XIU gets the rest, so the two counts add up
 * to the number of results.
 */
function counts(results: readonly SessionResult[], side: (result: SessionResult) => TaiXiuBetSide) {
  const tai = results.filter(result => side(result) === TAI).length
  return [sideCount(TAI, tai), sideCount(XIU, results.length - tai)]
}

/** The sum of the dice on the colour of the side that has won. */
const spot = ({ BetSide, DiceSum }: SessionResult, place: { x: number; y: number }) =>
  picture(BetSide === TAI ? 'taixiu-spot-tai' : 'taixiu-spot-xiu', {
    ...place,
    width: 36,
    height: 36,
    children: [numberLabel({ text: String(DiceSum), size: 22, colour: '#ffffff' })],
  })

/** The last hundred sessions. The newest comes first. */
export function taiXiuGraph100View(results: readonly SessionResult[]) {
  const cells = results.map(({ BetSide }) =>
    picture(BetSide === TAI ? 'taixiu-mark-tai' : 'taixiu-mark-xiu', { width: 34, height: 34 }),
  )
  // A hundred results fill five rows of twenty.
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
  // Centres the road. Cells are placed to the left of x = 0, so with 20 columns the newest one
  // stands at 39.8 * 19 / 2 = 378.1 and the oldest at -378.1. The five rows lie from 0 to 156 and
  // are moved down by 78.
  const road = new Node({ x: (roadStep.x * (columns.length - 1)) / 2, y: -2 * roadStep.y })
  for (const [c, column] of columns.entries())
    for (const [i, result] of column.entries()) road.add(spot(result, cellPlace(c, i, column.length)))
  // Counts are taken from the columns and not from the results passed in, because columnsOf drops
  // what lies beyond its last column. The numbers therefore agree with the spots on the board.
  return chartPanel(
    'Soi cầu',
    counts(columns.flat(), result => sideOf(result.DiceSum)),
    new Node({ ...chartSize, children: [road] }),
  )
}

/** A line through the sums of the dice. */
export function taiXiuGraphDiceSumView(results: readonly SessionResult[]) {
  const points = pointsOf(
    results.map(result => result.DiceSum),
    3,
    18,
  )
  const line = new Node()
  line.draw(lineThrough(points, sumColour))
  for (const [i, result] of results.entries()) line.add(spot(result, points[i]!))
  return chartPanel('Tổng xúc xắc', [lineSwitch('Tổng', sumColour, line)], scrolled(results.length, [line]))
}

export const taiXiuGraphDice3View = (results: readonly SessionResult[]) =>
  threeDiceChart(results.map(({ FirstDice, SecondDice, ThirdDice }) => [FirstDice, SecondDice, ThirdDice]))

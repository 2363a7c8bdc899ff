/*
 * Draws the statistics of past throws as a popup with two tabbed pages. The constructor gets the
 * list once and derives the counts, dots and lines from it, so a later throw needs a new view. The
 * list runs from the newest throw to the oldest, and it may be empty.
 */
import { listSize, popupWindow } from '#core/kit/PopupWindow'
import { Component } from '#engine/component'
import { grid, stack } from '#engine/layout'
import { Node } from '#engine/node'
import { colour } from '#engine/widgets/colours'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { chartPanel } from '#games/kit/charts/chartPanel'
import { dottedLine, scrolled } from '#games/kit/charts/lineChart'
import { tabbedPages } from '#games/kit/charts/tabbedPages'
import { threeDiceChart } from '#games/kit/charts/threeDiceChart'
import { roadChart } from '../kit/BigRoad'
import { type RoadColour, roadFrame } from '../kit/RoadView'
import { type Dice, isTriple, sumOfDice } from './gates'
import { sideOf } from './rules'

const shades = { big: colour.red500, small: colour.azure500, triple: colour.gold500 }

/**
 * `place` is spread after the size, so a chart can position the dot and also override its width
 * and height.
 */
const sumDot = (dice: Dice, frame: RoadColour, place = {}) =>
  new Node({
    width: 34,
    height: 34,
    ...place,
    children: [
      picture(roadFrame(frame), { width: 34, height: 34 }),
      text(String(sumOfDice(dice)), 'tag', { size: 19 }),
    ],
  })

const isBig = (dice: Dice) => sideOf(dice) === 'TÀI'
/**
 * This knows only two colours. A caller that wants triples in gold has to test for them first, as
 * the grid of all throws does.
 */
const sideColour = (dice: Dice): RoadColour => (isBig(dice) ? 'red' : 'azure')

/** A triple is not counted as big or small. */
export function countsOf(throws: readonly Dice[]) {
  // Triples are taken out first, so the three counts add up to the number of throws. With ten
  // throws, one triple and five big ones, small is 9 - 5 = 4.
  const plain = throws.filter(dice => !isTriple(dice))
  const big = plain.filter(isBig).length
  return { big, small: plain.length - big, triple: throws.length - plain.length }
}

/**
 * Each call makes new labels, so that every panel that shows the counts has its own.
 */
function legend(throws: readonly Dice[]) {
  const { big, small, triple } = countsOf(throws)
  return [
    text(`Tài: ${big}`, 'strong', { colour: shades.big }),
    text(`Xỉu: ${small}`, 'strong', { colour: shades.small }),
    text(`Bão: ${triple}`, 'strong', { colour: shades.triple }),
  ]
}

const streakChart = (throws: readonly Dice[]) =>
  roadChart(throws, { sideOf, dot: (dice, place) => sumDot(dice, sideColour(dice), place) })

/** Shows past throws in four charts. `session` is the number of the current round. */
export class SicboGraphView extends Component {
  constructor(throws: readonly Dice[], session: number) {
    super()
    const count = legend(throws)
    const all = grid(
      { columns: 20, gap: 6 },
      throws.map(dice => sumDot(dice, isTriple(dice) ? 'gold' : sideColour(dice))),
    )
    // 3 and 18 are the lowest and highest sums of three dice. The line knows only the sums, so the
    // colour is looked up by index in `throws`.
    const sums = dottedLine(throws.map(sumOfDice), [3, 18], '#ffffff', at =>
      isBig(throws[at]!) ? shades.big : shades.small,
    )
    // `newest` is undefined for an empty list, and then the heading says that there is no data.
    const [newest] = throws
    const head = newest ? `${sideOf(newest)}(${newest.join('-')})` : 'Chưa có dữ liệu'
    const pages = tabbedPages([
      {
        title: 'Bảng cầu',
        parts: [
          chartPanel(`${throws.length} phiên`, count, all),
          chartPanel('Soi cầu', legend(throws), streakChart(throws)),
        ],
      },
      {
        title: 'Biểu đồ',
        parts: [
          chartPanel('Tổng xúc xắc', [text(head, 'strong'), ...legend(throws)], scrolled(throws.length, [sums])),
          threeDiceChart(throws),
        ],
      },
    ])
    // The newest throw belongs to the round before the current one: in session 120 the label is
    // `#119`. Without throws it stays empty.
    const round = text(newest ? `#${session - 1}` : '', 'strong', { pin: { right: 40, top: 78 } })
    const content = stack(listSize, [round, ...pages])
    popupWindow({ title: 'SOI CẦU', size: 'list', content }).node.attach(this)
  }
}

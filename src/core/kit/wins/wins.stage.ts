/*
 * Builds a scene in which the win effects of a slot game can be tried by hand, with fixed wins in
 * place of a server's. It lays out a board of five columns and three rows, the jackpot amount and
 * the free spin display, next to a column of buttons. A win button starts the effect view and the
 * pay line view together. The two views are tied both ways: `onContinue` of the effects starts the
 * lines, and the lines stop the effects through `stopGameEffect`.
 */
import { sineInOut } from '#engine/ease'
import { type FigureData, figure } from '#engine/figure'
import { column, row, stack } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { numberLabel } from '#engine/widgets/numberLabel'
import { type Picture, picture } from '#engine/widgets/picture'
import { lostTint, WonLight } from '../outcome'
import { EffectType } from './EffectType'
import { EffectViewBase } from './EffectViewBase'
import { FreeSpinViewBase } from './FreeSpinViewBase'
import { JackpotViewBase } from './JackpotViewBase'
import { PayLinesViewBase } from './PayLinesViewBase'
import { payLine } from './payLine'

const cell = { width: 172, height: 148 }
const colours = ['#ff5a4a', '#ffc94d', '#4fe0a0', '#5aa8ff', '#c28aff']
/**
 * One pay line each: the row that it crosses in each column, counted from 1 at the top.
 */
const shapes = [
  [2, 2, 2, 2, 2],
  [1, 1, 1, 1, 1],
  [3, 3, 3, 3, 3],
  [1, 2, 3, 2, 1],
  [3, 2, 1, 2, 3],
]
/**
 * The track in `symbol` finds the picture by this name, so the two must stay equal.
 */
const iconSize = { name: 'symbol', width: 122, height: 122 }
const symbols = ['fox', 'panda', 'tiger', 'lion', 'dragon'] as const

/** A symbol of the reels that moves like a winning one. */
const symbol = (icon: Picture): FigureData => ({
  draw: () => icon,
  clips: {
    animation: {
      seconds: 0.6,
      tracks: [
        {
          path: 'symbol',
          property: 'scale',
          keys: [
            [0, 1],
            [0.3, 1.12, sineInOut],
            [0.6, 1, sineInOut],
          ],
        },
      ],
    },
  },
})

function slotPieces() {
  // Steps of 7 through five symbols give fox, tiger, dragon, panda, lion in each row, so a column
  // shows the same symbol three times.
  const icons = Array.from({ length: 15 }, (_, i) => picture(`avatar-${symbols[(i * 7) % symbols.length]!}`, iconSize))
  // Cell 0 is at the top left (-344, 148), cell 7 in the middle (0, 0) and cell 14 at the bottom
  // right (344, -148).
  const spots = icons.map((_, i) => ({ x: ((i % 5) - 2) * cell.width, y: (1 - Math.floor(i / 5)) * cell.height }))
  const cells = icons.map((icon, i) => figure(symbol(icon), spots[i]!))
  const lines = shapes.map((rows, i) => payLine({ rows, rowCount: 3, cell, colour: colours[i]! }))
  const rims = spots.map(spot => picture('slot-cell', spot).node)
  const lights = spots.map(spot => new WonLight({ ...spot, ...cell }).node)
  const effects = new EffectViewBase()
  const payLines = new (class extends PayLinesViewBase {
    protected override stopGameEffect() {
      effects.stopEffect()
    }
  })({
    nodeLines: lines,
    iconSkeletons: cells,
    rims,
    lights,
    dim: (at, isLost) => {
      icons[at]!.tint = isLost ? lostTint : '#ffffff'
    },
  })
  // The extra 24 leave an edge of 12 around the cells: 884 by 468 in all.
  const reels = new Node({
    width: 5 * cell.width + 24,
    height: 3 * cell.height + 24,
    children: [picture('well', { pin: everywhere }), ...lights, ...lines, ...cells, ...rims],
  })
  reels.attach(payLines)

  const figures = numberLabel({ size: 40 })
  const jackpot = new JackpotViewBase(figures)
  const board = new Node({ width: 360, height: 76, children: [picture('board', { pin: everywhere }), figures] })
  board.attach(jackpot)
  const freeSpins = new FreeSpinViewBase()
  // Cells are numbered from 1, row by row. The line [1, 2, 3, 2, 1] becomes the items 1, 7, 13, 9,
  // 5.
  const won = shapes.map((rows, i) => ({
    LineID: i + 1,
    Items: rows.map((line, column) => (line - 1) * 5 + column + 1),
  }))
  effects.onContinue = () => payLines.startEffect()

  let fund = 12_345_678
  // Five presses show 5, 4, 3, 2 and 1. From the sixth on, the display is hidden.
  let left = 5
  const play = (type: EffectType, amount: number, delay: number) => () => {
    effects.playEffect(type, amount)
    payLines.playEffect(won, delay)
  }
  const action = (text: string, press: () => void) =>
    button({ kind: 'night', height: 62, width: 250, textSize: 24, text, press })
  const actions = column({ gap: 14 }, [
    action('Thắng', play(EffectType.NORMAL_WIN, 250_000, 2.25)),
    action('Thắng lớn', play(EffectType.BIG_WIN, 18_500_000, 5)),
    action('Nổ hũ', play(EffectType.JACKPOT, 1_284_500_000, -1)),
    action('Dừng', () => {
      effects.stopEffect()
      payLines.stopEffect()
    }),
    action('Hũ tăng', () => jackpot.updateJackpot((fund += 1_234_567))),
    action('Quay miễn phí', () => (left > 0 ? freeSpins.showFreeSpin(left--) : freeSpins.hideFreeSpin())),
  ])
  jackpot.updateJackpot(fund)
  return stack({ pin: everywhere }, [
    row({ gap: 40 }, [column({ gap: 20 }, [board, reels, freeSpins]), actions]),
    effects,
  ])
}

export const scenes = { slotPieces }

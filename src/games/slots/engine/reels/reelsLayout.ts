/*
 * Assembles the reels of a slot with their frame, pay lines, lights and win panels, and returns
 * the parts that the game controls. Cells are numbered row by row from the top left, and the
 * callbacks given to the pay lines turn such a number back into a reel and a row. Pictures and
 * random symbols depend on the state of the game, so they are looked up at each use.
 */
import { WonLight } from '#core/kit/outcome'
import { EffectViewBase, usualWins } from '#core/kit/wins/EffectViewBase'
import { payLine } from '#core/kit/wins/payLine'
import { winPanel } from '#core/kit/wins/winPanel'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { cutOut } from '#games/kit/cutOut'
import { lineColour } from '#games/kit/lines/lineColour'
import { PayLinesView } from '../lines/PayLinesView'
import { reels, rows, rowsOf, symbolsIn } from '../lines/payTable'
import { cell, spotOf } from '../pictures'
import type { SlotGame } from '../SlotGame'
import { lookOf, type SlotSkin } from '../SlotSkin'
import { allLines } from '../theme'
import { SpinColumnView } from './SpinColumnView'

const window = { width: reels * cell.width, height: rows * cell.height }

/** The reels in their frame, with the pay lines. It also creates the panels for wins, which the caller has to place. */
export function reelsLayout(game: SlotGame, skin: SlotSkin) {
  const { theme } = game
  const { payTable, notOnIdleReels, notInFreeSpins, timings, wilds } = theme
  // A wild that does not grow stays undefined, so `checkActiveWild` finds none and the reel shows
  // it like other symbols.
  const wild = wilds?.grow ? payTable.wild : undefined
  const symbols = symbolsIn(payTable).filter(symbol => !notOnIdleReels.includes(symbol))
  const randomIcon = (): number => {
    const icon = symbols[Math.floor(Math.random() * symbols.length)]!
    // Draws again while the symbol is barred from free spins. At least one symbol must be allowed,
    // or this would not end.
    return game.state.freeSpins !== null && notInFreeSpins.includes(icon) ? randomIcon() : icon
  }
  const pictures = () => lookOf(skin, game.state).pictures
  const nodeParentWildUpper = new Node()
  const spinColumnViews = Array.from({ length: reels }, (_, i) => {
    const column = new SpinColumnView({ pictures, timings, wild, randomIcon, nodeParentWildUpper })
    column.node.x = spotOf(i).x
    return column
  })
  // Reading them once is enough: a cell keeps its figure and only changes the picture in it.
  const icons = spinColumnViews.map(column => column.icons)
  const cells = Array.from({ length: reels * rows }, (_, i) => i)
  const nodeLines = allLines(theme).map(line =>
    payLine({ rows: rowsOf(line), rowCount: rows, cell, colour: lineColour(line) }),
  )
  const lights = cells.map(at => new WonLight({ ...spotOf(at), ...cell }).node)
  const rims = cells.map(at => picture('slot-cell', spotOf(at)).node)
  // With five reels, cell 7 is reel 7 % 5 = 2 and row 1, both counted from 0.
  const iconSkeletons = cells.map(at => icons[at % reels]![Math.floor(at / reels)]!)
  const wins = {
    ...usualWins({ opening: theme.jackpotOpening }),
    ...(theme.collects === 'pieces' && {
      SUPER_WIN: winPanel({ title: 'THẮNG TÍCH LŨY', light: '#ff9a3a', size: 96, seconds: 1 }),
    }),
  }
  const effect = new EffectViewBase(wins)
  const payLines = new PayLinesView({
    nodeLines,
    iconSkeletons,
    rims,
    lights,
    dim: (at, isLost) => spinColumnViews[at % reels]!.dim(Math.floor(at / reels), isLost),
    hideEffect: () => effect.stopEffect(),
    isWildReel: reel => spinColumnViews[reel]!.isWild,
    // Before the first result a cell counts as symbol 0. Without `stillFrom` the limit is
    // Infinity, so no cell is still.
    isStill: at => (spinColumnViews[at % reels]!.symbolAt(Math.floor(at / reels)) ?? 0) >= (skin.stillFrom ?? Infinity),
  })
  const frame = picture(skin.pictures.frame)
  // The upper node comes last and outside the cut-out, so a growing wild is neither clipped nor
  // covered by the rims.
  const node = new Node({
    children: [
      frame,
      // The lines lie below the symbols, so that they hide none of them.
      cutOut({ ...window, radius: 20 }, [...lights, ...nodeLines, ...spinColumnViews.map(column => column.node)]),
      ...rims,
      nodeParentWildUpper,
    ],
  })
  node.attach(payLines)
  return { node, frame, spinColumnViews, payLines, effect, nodeNormalWin: wins.NORMAL_WIN!.node }
}

import { lostTint } from '#core/kit/outcome'
import { type PayLinesProps, PayLinesViewBase, type PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import { payLine } from '#core/kit/wins/payLine'
import type { PopupHost } from '#core/windows/PopupHost'
import { type FrameName, numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { cutOut } from '#games/kit/cutOut'
import { lineColour } from '#games/kit/lines/lineColour'
import { Columns } from '../kit/Columns'
import { RollColumn } from '../kit/RollColumn'
import type { SpinGame } from '../kit/SpinGame'
import type { SpinResult } from '../kit/SpinRules'
import { SpinWindow, type SpinWindowProps } from '../kit/SpinWindow'
import { WinCapsule } from '../kit/WinCapsule'
import { cellsOf, rowsOf, size } from './lines'

export interface ReelResult extends SpinResult {
  /** The nine symbols of the grid, row by row. */
  SlotsData: readonly number[]
  /** Some games have two more symbols, beside the grid. */
  KernelData?: readonly number[]
  PrizeLines: readonly { LineID: number }[]
  PaylinePrize: number
}

export interface ReelLook {
  /** The pictures of the symbols begin with this name. A number from 1 follows it. */
  symbols: 'kimcuong' | 'fruit'
  /** The numbers of the symbols that can appear in the grid, and in the two columns beside it. */
  grid: readonly number[]
  kernel?: readonly number[]
  lines: number
}

export const reelStageHeight = 290
const row = 94
const face = { width: 92, height: 88 }

class ReelLines extends PayLinesViewBase {
  constructor(
    parts: PayLinesProps,
    private readonly onTurns: () => void,
  ) {
    super(parts)
  }

  protected override stopGameEffect() {
    this.onTurns()
  }
}

const anyOf = (symbols: readonly number[]) => symbols[Math.floor(Math.random() * symbols.length)]!

/** Three columns with three rows. A game with `kernel` symbols has two more columns, with one symbol each. */
function reelStage({ symbols, grid, kernel, lines }: ReelLook) {
  const count = kernel ? 5 : size
  const step = kernel ? 119 : 150
  const column = (i: number) => {
    const passing = i < size ? grid : kernel!
    const x = (i - (count - 1) / 2) * step
    return new RollColumn({ rows: size, step: row, face, x, random: () => numberedFrame(symbols, anyOf(passing)) })
  }
  const columns = Array.from({ length: count }, (_, i) => column(i))
  const wells = columns.map(({ node }, i) =>
    picture('well', { x: node.x, width: step - 9, height: i < size ? reelStageHeight - 16 : row + 8 }),
  )
  const middle = columns[1]!.node.x
  const nodeLines = Array.from({ length: lines }, (_, i) => {
    const line = payLine({
      rows: rowsOf(i + 1),
      rowCount: size,
      cell: { width: step, height: row },
      colour: lineColour(i + 1),
    })
    line.x = middle
    return line
  })
  const inside = cutOut({ width: 624, height: reelStageHeight - 14, radius: 20 }, [...nodeLines, ...columns])
  return { columns, nodeLines, node: new Node({ children: [...wells, inside] }) }
}

/** The window of a small slot. */
export class ReelView<Choice, Result extends ReelResult, Popup extends string = never> extends SpinWindow<
  Choice,
  Result,
  Popup
> {
  private readonly prize: WinCapsule
  private readonly payLines: ReelLines
  private readonly columns: Columns<Choice, Result>

  constructor(
    game: SpinGame<Choice, Result>,
    look: ReelLook,
    props: Omit<SpinWindowProps<Popup>, 'stageHeight' | 'onStage' | 'popups'> & { popups: PopupHost<Popup> },
  ) {
    const { columns, nodeLines, node } = reelStage(look)
    const prize = new WinCapsule({ y: -reelStageHeight / 2 })
    super(game, { ...props, stageHeight: reelStageHeight, onStage: [node, prize] })
    this.prize = prize
    const dim = (at: number, isLost: boolean) => {
      columns[at % size]!.pictureAt(Math.floor(at / size)).tint = isLost ? lostTint : '#ffffff'
    }
    this.payLines = new ReelLines({ nodeLines, dim }, () => prize.hide())
    const frame = (symbol: number): FrameName => numberedFrame(look.symbols, symbol)
    this.columns = new Columns(game, {
      columns,
      facesOf: ({ SlotsData, KernelData = [] }) => [
        ...[0, 1, 2].map(column => [0, 1, 2].map(row => frame(SlotsData[row * size + column]!))),
        ...KernelData.map(symbol => [anyOf(look.kernel!), symbol, anyOf(look.kernel!)].map(frame)),
      ],
    })
  }

  protected override onLoad() {
    super.onLoad()
    const { game, payLines, prize } = this
    this.node.attach(this.columns)
    this.node.attach(payLines)
    this.addCleanup(
      game.on('result', () => {
        payLines.stopEffect()
        prize.hide()
      }),
    )
    this.addCleanup(
      game.on('end', ({ kind, prize: won, result, seconds }) => {
        if (kind === 'none') return
        const lines = result.PrizeLines.filter(({ LineID }) => rowsOf(LineID)).map(
          ({ LineID }): PrizeLine => ({ LineID, Items: cellsOf(LineID) }),
        )
        this.bigWins.onContinue = () => payLines.playEffect(lines, 0)
        // After a jackpot all winning lines stay visible until the player closes the message about it.
        payLines.playEffect(lines, kind === 'jackpot' ? -1 : seconds)
        prize.show('THẮNG', won, game.state.isFast ? game.rules.times.fastCount : undefined)
      }),
    )
  }
}

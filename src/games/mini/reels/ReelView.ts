import { lostTint, WonLight } from '#core/kit/outcome'
import { type PayLinesProps, PayLinesViewBase, type PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import { payLine } from '#core/kit/wins/payLine'
import { Tool } from '#core/tool'
import { type FrameName, numberedFrame } from '#engine/frames'
import { Node } from '#engine/node'
import { type Button, button } from '#engine/widgets/button'
import { picture } from '#engine/widgets/picture'
import { cutOut } from '#games/kit/cutOut'
import { lineColour } from '#games/kit/lines/lineColour'
import { Columns } from '../kit/Columns'
import { RollColumn } from '../kit/RollColumn'
import type { SpinGame } from '../kit/SpinGame'
import type { SpinResult } from '../kit/SpinRules'
import { SpinWindow, type SpinWindowProps } from '../kit/SpinWindow'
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
/** The opacity of the ground of symbols that do not count: 35 % of 255. */
const besideGrid = 89
/** The pictures have some space around the symbol. It is then 84 large. */
const face = { width: 95, height: 90.5 }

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
  const step = kernel ? 119 : 195
  const column = (i: number) => {
    const passing = i < size ? grid : kernel!
    const x = (i - (count - 1) / 2) * step
    return new RollColumn({ rows: size, step: row, face, x, random: () => numberedFrame(symbols, anyOf(passing)) })
  }
  const columns = Array.from({ length: count }, (_, i) => column(i))
  const well = (x: number, height: number, opacity = 255) => picture('well', { x, width: step - 9, height, opacity })
  const full = reelStageHeight - 16
  // Beside the grid only the middle row counts.
  const wells = columns.flatMap(({ node: { x } }, i) =>
    i < size ? [well(x, full)] : [well(x, full, besideGrid), well(x, row + 8)],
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
  const lights = Array.from({ length: size * size }, (_, cell) => {
    const place = { x: columns[cell % size]!.node.x, y: (1 - Math.floor(cell / size)) * row }
    return new WonLight({ ...place, width: 130, height: 112 }).node
  })
  const inside = cutOut({ width: 624, height: reelStageHeight - 14, radius: 20 }, [...nodeLines, ...columns])
  return { columns, nodeLines, lights, node: new Node({ children: [...wells, ...lights, inside] }) }
}

/** The window of a small slot. */
export class ReelView<Choice, Result extends ReelResult> extends SpinWindow<Choice, Result> {
  /** Tells how many lines are played and what a spin costs. It opens the popup with the lines. */
  protected readonly lines: Button
  private readonly payLines: ReelLines
  private readonly columns: Columns<Choice, Result>

  constructor(
    game: SpinGame<Choice, Result>,
    private readonly look: ReelLook,
    props: Omit<SpinWindowProps, 'stageHeight' | 'onStage' | 'choice'>,
  ) {
    const { columns, nodeLines, lights, node } = reelStage(look)
    const lines = button({ kind: 'night', height: 62, width: 272, textSize: 25, text: '', x: -165, y: 33 })
    super(game, { ...props, stageHeight: reelStageHeight, onStage: [node], choice: lines })
    this.lines = lines
    lines.onPress = props.popups.createBetLinesView
    const dim = (at: number, isLost: boolean) => {
      columns[at % size]!.pictureAt(Math.floor(at / size)).tint = isLost ? lostTint : '#ffffff'
    }
    this.payLines = new ReelLines({ nodeLines, rims: lights, dim }, () => this.wins.hide())
    const frame = (symbol: number): FrameName => numberedFrame(look.symbols, symbol)
    this.columns = new Columns(game, {
      columns,
      facesOf: ({ SlotsData, KernelData = [] }) => [
        ...[0, 1, 2].map(column => SlotsData.filter((_, cell) => cell % size === column).map(frame)),
        ...KernelData.map(symbol => [anyOf(look.kernel!), symbol, anyOf(look.kernel!)].map(frame)),
      ],
    })
  }

  protected get lineCount() {
    return this.look.lines
  }

  protected showLines() {
    const { state, totalStake } = this.game
    const cost = state.freeSpins > 0 ? 'miễn phí' : Tool.formatNumber(totalStake)
    this.lines.text = `${this.lineCount} dòng: ${cost}`
  }

  protected override onLoad() {
    super.onLoad()
    const { game, payLines, wins } = this
    this.addCleanup(game.on('change', () => this.showLines()))
    this.showLines()
    this.node.attach(this.columns)
    this.node.attach(payLines)
    this.addCleanup(
      game.on('result', () => {
        payLines.stopEffect()
        wins.hide()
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
        wins.show([{ name: 'THẮNG', prize: won }], game.state.isFast ? game.rules.times.fastCount : undefined)
      }),
    )
  }
}

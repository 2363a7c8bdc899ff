import { type PayLinesProps, PayLinesViewBase, type PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import { reels } from './payTable'

export interface SlotLinesProps extends PayLinesProps {
  /** Closes the panel with the amount. */
  hideEffect: () => void
  /** True if one wild fills the reel. Then the whole reel has won or lost. */
  isWildReel: (reel: number) => boolean
  /** True if the symbol in this cell does not move when it wins. Cells count from 0. */
  isStill?: (at: number) => boolean
}

/**
 * Shows the winning lines: first all together with the panel of the amount, and later one after another without the
 * panel.
 */
export class PayLinesView extends PayLinesViewBase {
  constructor(private readonly props: SlotLinesProps) {
    super(props)
  }

  /** All winning symbols move together, until the lines are shown one after another. */
  override playEffect(prizeLines: readonly PrizeLine[], delay: number) {
    super.playEffect(prizeLines, delay)
    this.move(new Set(prizeLines.flatMap(line => line.Items)), true)
  }

  protected override stopGameEffect() {
    this.props.hideEffect()
  }

  /** Moves the symbols of the shown line once. */
  protected override highlight(cells: readonly number[]) {
    this.move(cells, false)
  }

  private move(cells: Iterable<number>, forever: boolean) {
    for (const cell of cells)
      if (!this.props.isStill?.(cell - 1)) this.parts.iconSkeletons?.[cell - 1]?.play(1, 'win', forever)
  }

  protected override hasWon(at: number, won: ReadonlySet<number>) {
    const reel = at % reels
    return this.props.isWildReel(reel) ? [...won].some(cell => cell % reels === reel) : won.has(at)
  }

  protected override isFramed(at: number, won: ReadonlySet<number>) {
    return won.has(at) && !this.props.isWildReel(at % reels)
  }
}

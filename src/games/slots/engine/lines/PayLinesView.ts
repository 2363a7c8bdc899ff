import { type PayLinesProps, PayLinesViewBase, type PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import { reels } from './payTable'

export interface SlotLinesProps extends PayLinesProps {
  /** Ends the overlay with the amount. */
  hideEffect: () => void
  /** A reel that one wild fills is lit, or dark, as a whole. */
  isWildReel: (reel: number) => boolean
  /** The symbol in this cell, counted from 0, never moves. */
  isStill?: (at: number) => boolean
}

/** The lines of a win over the reels: all at first, then by turns, when the overlay with the amount is gone. */
export class PayLinesView extends PayLinesViewBase {
  constructor(private readonly props: SlotLinesProps) {
    super(props)
  }

  /** All symbols that win move together until the lines take turns. */
  override playEffect(prizeLines: readonly PrizeLine[], delay: number) {
    super.playEffect(prizeLines, delay)
    this.move(new Set(prizeLines.flatMap(line => line.Items)), true)
  }

  protected override stopGameEffect() {
    this.props.hideEffect()
  }

  /** The cells of the shown line move once. */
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

import { type PayLinesProps, PayLinesViewBase, type PrizeLine } from '#core/kit/game/PayLinesViewBase'
import type { Node } from '#engine/node'
import { reels } from './payTable'

export interface SlotLinesProps extends PayLinesProps {
  /** Ends the overlay with the amount. */
  hideEffect: () => void
  /** A reel that one wild fills is lit, or dark, as a whole. */
  isWildReel: (reel: number) => boolean
  /** Around the cells that win, and the light behind them. */
  rims: readonly Node[]
  lights: readonly Node[]
  /** Lets the symbol of a cell step back, or not. */
  dim: (at: number, isLost: boolean) => void
}

/** The lines of a win over the reels: all at first, then by turns, when the overlay with the amount is gone. */
export class PayLinesView extends PayLinesViewBase {
  constructor(private readonly props: SlotLinesProps) {
    super(props)
  }

  /** All symbols that win move together until the lines take turns. */
  override playEffect(prizeLines: readonly PrizeLine[], delay: number) {
    super.playEffect(prizeLines, delay)
    for (const cell of new Set(prizeLines.flatMap(line => line.Items)))
      this.parts.iconSkeletons?.[cell - 1]?.play(1, 'win', true)
  }

  protected override stopGameEffect() {
    this.props.hideEffect()
  }

  /** The cells of the shown line move once. */
  protected override highlight(cells: readonly number[]) {
    for (const cell of cells) this.parts.iconSkeletons?.[cell - 1]?.play(1, 'win')
  }

  protected override light(cells: readonly number[]) {
    const { dim, isWildReel, lights, rims } = this.props
    const won = new Set(cells.map(cell => cell - 1))
    const wonReels = new Set([...won].map(at => at % reels))
    rims.forEach((rim, at) => {
      const isWild = isWildReel(at % reels)
      rim.active = lights[at]!.active = won.has(at) && !isWild
      dim(at, won.size > 0 && !(isWild ? wonReels.has(at % reels) : won.has(at)))
    })
  }
}

import { type PayLinesProps, PayLinesViewBase } from '#core/kit/game/PayLinesViewBase'

/** The lines of a win over the reels: all at first, then by turns, when the overlay with the amount is gone. */
export class PayLinesView extends PayLinesViewBase {
  constructor(
    parts: PayLinesProps,
    private readonly hideEffect: () => void,
  ) {
    super(parts)
  }

  protected override stopGameEffect() {
    this.hideEffect()
  }

  /** The cells of the shown line move once. */
  protected override highlight(cells: readonly number[]) {
    for (const cell of cells) this.parts.iconSkeletons?.[cell - 1]?.play(1, 'win')
  }
}

/*
 * Gives the shared spin view a banner: each new spin hides it, and a celebrated win shows it with
 * the prize as a multiple of the total bet.
 */
import type { SlotGame } from '../../engine/SlotGame'
import type { SpinParts } from '../../engine/SpinView'
import { SpinView } from '../../engine/SpinView'
import { totalBetOf } from '../../engine/state'
import type { WinBanner } from './WinBanner'

/** Lets the parrot share in every win. */
export class WODSpinView extends SpinView {
  constructor(
    game: SlotGame,
    parts: SpinParts,
    private readonly banner: WinBanner,
  ) {
    super(game, parts)
  }

  protected override onLoad() {
    super.onLoad()
    this.until(this.game.on('spin', () => this.banner.hide()))
  }

  protected override celebrate(prize: number) {
    // If the total bet is 0, the prize is divided by itself, which gives 1 and not Infinity.
    this.banner.show(prize / (totalBetOf(this.game.state) || prize))
  }
}

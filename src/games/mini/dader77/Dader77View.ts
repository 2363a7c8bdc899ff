/*
 * Fits the shared reel window to a game in which the player picks the lines. The view reads the
 * choice and the free spins from the game's state, and pressing the lines button opens the popup
 * that changes the choice.
 */
import { PopupController } from '#core/popups/PopupController'
import { PopupHost } from '#core/windows/PopupHost'
import type { SpinGame } from '../kit/SpinGame'
import { type ReelResult, ReelView } from '../reels/ReelView'
import { dader77Popups } from './popups'
import { look } from './rules'

type Lines = readonly number[]

/** The game's window. The player chooses up to twenty lines on three columns. */
export class Dader77View extends ReelView<Lines, ReelResult> {
  constructor(game: SpinGame<Lines, ReelResult>) {
    // Made before `super` because the base class and the popup makers must share one host.
    const popups = new PopupHost()
    super(game, look, {
      stage: 'minigame-kimcuong',
      popups,
      makers: dader77Popups(game, popups),
      sizes: { small: 0.7, large: 0.9, isLarge: false },
    })
    this.lines.onPress = () => {
      // Free spins keep their lines, so while any are left a press gives a message and no popup.
      if (game.state.freeSpins === 0) popups.createBetLinesView()
      else PopupController.showMessageError('Bạn không thể chọn dòng khi quay miễn phí')
    }
  }

  protected override get lineCount() {
    return this.game.state.choice.length
  }

  protected override showLines() {
    super.showLines()
    // Locks the button whenever the game cannot spin, so the choice stays as it is during a spin.
    this.lines.interactable = this.game.canSpin
  }
}

import { PopupController } from '#core/popups/PopupController'
import { PopupHost } from '#core/windows/PopupHost'
import { type Button, button } from '#engine/widgets/button'
import type { SpinGame } from '../kit/SpinGame'
import { type ReelResult, ReelView } from '../reels/ReelView'
import { dader77Popups } from './popups'
import { look } from './rules'

type Lines = readonly number[]

/** The game's window. The player chooses up to twenty lines on three columns. */
export class Dader77View extends ReelView<Lines, ReelResult> {
  private readonly lines: Button
  private readonly popups: PopupHost

  constructor(game: SpinGame<Lines, ReelResult>) {
    const lines = button({
      kind: 'night',
      height: 62,
      width: 272,
      textSize: 25,
      text: `Số dòng: ${look.lines}`,
      caption: 'Chọn dòng',
      x: -165,
      y: 33,
    })
    const popups = new PopupHost()
    super(game, look, {
      title: 'Kim Cương',
      stage: 'minigame-kimcuong',
      choice: lines,
      popups,
      makers: dader77Popups(game, popups),
      sizes: { small: 0.7, large: 0.9, isLarge: false },
    })
    this.lines = lines
    this.popups = popups
  }

  protected override onLoad() {
    super.onLoad()
    this.lines.onPress = () => this.betLinesClicked()
    this.addCleanup(this.game.on('change', () => this.showLines()))
    this.showLines()
  }

  private betLinesClicked() {
    if (this.game.state.freeSpins === 0) return this.popups.createBetLinesView()
    PopupController.showMessageError('Bạn không thể chọn dòng khi quay miễn phí')
  }

  private showLines() {
    this.lines.text = `Số dòng: ${this.game.state.choice.length}`
    this.lines.interactable = this.game.canSpin
  }
}

import { Tool } from '#core/tool'
import { PopupHost } from '#core/windows/PopupHost'
import { button } from '#engine/widgets/button'
import type { SpinGame } from '../kit/SpinGame'
import { ReelView } from '../reels/ReelView'
import type { BombRace } from './BombRace'
import { tqPopups } from './popups'
import { look, type TQResult } from './rules'
import { TQKBView } from './TQKBView'

/** The game's window. Three columns have winning lines, and two more columns can multiply the win. */
export class TQView extends ReelView<null, TQResult> {
  constructor(
    game: SpinGame<null, TQResult>,
    private readonly race: BombRace,
  ) {
    const popups = new PopupHost()
    const lines = button({
      kind: 'night',
      height: 62,
      width: 272,
      textSize: 25,
      text: `${look.lines} dòng`,
      x: -165,
      y: 33,
      press: popups.createBetLinesView,
    })
    super(game, look, {
      title: 'Divaza Rado',
      stage: 'minigame-tq',
      choice: lines,
      popups,
      makers: tqPopups(popups),
      jackpotText: fund => Tool.formatNumber(fund).replaceAll('.', ','),
      sizes: { small: 0.7, large: 0.9, isLarge: true },
    })
    this.floating.add(new TQKBView(race, { pin: { bottom: -58 } }))
  }

  protected override onLoad() {
    super.onLoad()
    this.addCleanup(this.game.on('end', () => this.race.updateBoom()))
  }
}

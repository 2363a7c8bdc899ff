import { Tool } from '#core/tool'
import { PopupHost } from '#core/windows/PopupHost'
import type { SpinGame } from '../kit/SpinGame'
import { ReelView } from '../reels/ReelView'
import type { BombRace } from './BombRace'
import { tqPopups } from './popups'
import { look, type TQResult } from './rules'
import { TQKBView } from './TQKBView'

/** The height of the part of the bomb race's panel that hangs below the window. */
const raceBelow = 58

/** The game's window. Three columns have winning lines, and two more columns can multiply the win. */
export class TQView extends ReelView<null, TQResult> {
  constructor(
    game: SpinGame<null, TQResult>,
    private readonly race: BombRace,
  ) {
    const popups = new PopupHost()
    super(game, look, {
      stage: 'minigame-tq',
      popups,
      makers: tqPopups(popups),
      below: raceBelow,
      jackpotText: fund => Tool.formatNumber(fund).replaceAll('.', ','),
      sizes: { small: 0.7, large: 0.9, isLarge: true },
    })
    this.floating.add(new TQKBView(race, { pin: { bottom: -raceBelow } }))
  }

  protected override onLoad() {
    super.onLoad()
    this.addCleanup(this.game.on('end', () => this.race.updateBoom()))
  }
}

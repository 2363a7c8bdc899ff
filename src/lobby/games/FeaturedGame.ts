/*
 * Puts a countdown and three turning amounts on one large tile and keeps the amounts current. The
 * constructor registers the tile with LobbyTaiXiuController, whose totals arrive through
 * updateTotals and are passed on to TurningAmounts by key. What the registration returns goes to
 * addCleanup, so that it ends with the tile.
 */
import { GameId } from '#core/config/games'
import { TaiXiuState } from '#core/config/taixiu'
import { LobbyTaiXiuController, type TaiXiuBoard, type TaiXiuTotals } from '#core/controllers/LobbyTaiXiuController'
import { Late } from '#engine/late'
import { column } from '#engine/layout'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { TaiXiuTimer } from './TaiXiuTimer'
import { cornerOf, eventSign, Tile } from './Tile'
import { TurningAmounts } from './TurningAmounts'

/**
 * GameList keeps a banner foot of the same 476, so a change of this height also changes how the
 * tile lines up with the banner.
 */
const size = { width: 232, height: 476 }

function amount(caption: string) {
  const number = numberLabel({ size: 34, maxWidth: size.width - 32 })
  return { node: column({}, [text(caption, 'strong', { size: 20, colour: '#ffc9a8' }), number]), number }
}

/** The large tile of the dice game. It shows what happens at the table. */
export class FeaturedGame extends Tile implements TaiXiuBoard {
  private readonly amounts: TurningAmounts<'jackpot' | 'tai' | 'xiu'>

  constructor() {
    // The parts are kept in local variables, because "this" cannot be used before super() has
    // received them.
    const amounts = { jackpot: amount('Hũ'), tai: amount('Tài'), xiu: amount('Xỉu') }
    const turning = new TurningAmounts(amounts, { y: -180 })
    const timer = new TaiXiuTimer({
      size: 32,
      width: size.width - 52,
      height: 58,
      y: -109,
      face: picture('pill-58', { pin: { left: 0, right: 0 } }),
      before: picture('icon-hourglass-done', { width: 34, height: 34 }),
      after: text('giây', 'name', { size: 30, colour: '#ffffff' }),
    })
    super(GameId.TAI_XIU, 'tile-featured', size, [timer, turning])
    this.signs = { event: new Late(() => eventSign(cornerOf(size))) }
    this.amounts = turning
    this.addCleanup(LobbyTaiXiuController.add(this))
  }

  /**
   * The stakes are sent while bets are possible, and again after the table has paid back what was too much on one side.
   */
  updateTotals({ AmountHuTaiXiu, CurrentState, TotalBetTai, TotalBetXiu, isRefundTotal }: TaiXiuTotals) {
    // A jackpot of zero or a missing one leaves the shown amount as it is. This comes before the
    // check of the state, so the jackpot also changes while the stakes are held.
    if (AmountHuTaiXiu) this.amounts.count('jackpot', AmountHuTaiXiu)
    if (CurrentState !== TaiXiuState.BETTING && !isRefundTotal) return
    this.amounts.count('tai', TotalBetTai)
    this.amounts.count('xiu', TotalBetXiu)
  }
}

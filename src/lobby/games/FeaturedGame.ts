import { LabelIncrement } from '#core/balance/LabelIncrement'
import { GameId } from '#core/config/games'
import { TaiXiuState } from '#core/config/taixiu'
import { LobbyTaiXiuController, type TaiXiuBoard, type TaiXiuTotals } from '#core/controllers/LobbyTaiXiuController'
import { column } from '#engine/layout'
import type { Node } from '#engine/node'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { TaiXiuTimer } from './TaiXiuTimer'
import { eventSign, Tile } from './Tile'

const size = { width: 232, height: 476 }

/** Jackpot and stakes take turns in one place. */
const turn = 4

/** A caption with an amount that counts. */
class Amount {
  readonly node: Node
  private readonly counter: LabelIncrement

  constructor(caption: string) {
    const number = numberLabel({ size: 34, maxWidth: size.width - 32 })
    const name = text(caption, 'strong', { size: 20, colour: '#ffc9a8' })
    this.node = column({ y: -180, active: false }, [name, number])
    this.counter = this.node.attach(new LabelIncrement(number))
  }

  count(value: number) {
    this.counter.tweenValueto(value, 0.3)
  }
}

/** The large tile of the dice game, with what goes on at its table. */
export class FeaturedGame extends Tile implements TaiXiuBoard {
  private readonly jackpot: Amount
  private readonly tai: Amount
  private readonly xiu: Amount
  private known: Amount[] = []

  constructor() {
    const [jackpot, tai, xiu] = [new Amount('Hũ'), new Amount('Tài'), new Amount('Xỉu')]
    const timer = new TaiXiuTimer({
      size: 32,
      width: size.width - 52,
      height: 58,
      y: -109,
      face: picture('pill-58', { pin: { left: 0, right: 0 } }),
      before: picture('icon-hourglass-done', { width: 34, height: 34 }),
      after: text('giây', 'name', { size: 30, colour: '#ffffff' }),
    })
    const event = eventSign({ x: size.width / 2 - 34, y: size.height / 2 - 34 })
    super(GameId.TAI_XIU, 'tile-featured', size, [timer, jackpot.node, tai.node, xiu.node, event])
    this.signs = { event }
    this.jackpot = jackpot
    this.tai = tai
    this.xiu = xiu
    this.until(LobbyTaiXiuController.add(this))
  }

  /** Stakes are told while bets are open, and once more when the table has balanced the sides. */
  updateTotals({ AmountHuTaiXiu, CurrentState, TotalBetTai, TotalBetXiu, isRefundTotal }: TaiXiuTotals) {
    if (AmountHuTaiXiu) this.show(this.jackpot, AmountHuTaiXiu)
    if (CurrentState !== TaiXiuState.BETTING && !isRefundTotal) return
    this.show(this.tai, TotalBetTai)
    this.show(this.xiu, TotalBetXiu)
  }

  protected override onLoad() {
    this.every(turn, () => this.showNext())
  }

  private show(amount: Amount, value: number) {
    amount.count(value)
    if (this.known.includes(amount)) return
    this.known.push(amount)
    amount.node.active = this.known.length === 1
  }

  private showNext() {
    const now = this.known.findIndex(amount => amount.node.active)
    if (now < 0 || this.known.length < 2) return
    this.known[now]!.node.active = false
    this.known[(now + 1) % this.known.length]!.node.active = true
  }
}

import { LabelIncrement } from '#core/balance/LabelIncrement'
import { AudioController } from '#core/sound/AudioController'
import { AudioTypes } from '#core/sound/AudioTypes'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { stage } from '#engine/stage'
import { now } from '#engine/wallclock'
import type { SlotPictures } from '../pictures'
import { type AccumulateGame, collectedPrize } from '../results'
import { isBesideReels } from '../room/mainSpots'
import type { SlotGame } from '../SlotGame'
import { accumulateLayout, maxAntiquity } from './accumulateLayout'

/** Seconds until the last piece has reached its place. Then the win is shown. */
const timeToArrive = 2.5
const timeOfWin = 2

/** Shows the pieces that the player has collected, the time that is left, and the prize for all of them. */
export class AccumulateView extends Component {
  private readonly ui
  private readonly lbiTotalPrize: LabelIncrement
  /** How many pieces are shown. */
  private currentAntiquity = 0
  /** When the time for collecting ends. Null if it is not running. */
  private endsAt: number | null = null
  private secondsShown = -1

  constructor(
    private readonly game: SlotGame,
    pictures: Pick<SlotPictures, 'piece'>,
  ) {
    super()
    this.ui = accumulateLayout(pictures)
    this.ui.node.attach(this)
    this.lbiTotalPrize = new LabelIncrement(this.ui.totalPrize)
    this.node.attach(this.lbiTotalPrize)
  }

  /** How many pieces the player sees as found. */
  get pieces() {
    return this.ui.pieces.filter(({ found }) => found.node.active).length
  }

  /** Called with each result, when the reels have stopped. */
  onUpdateAccumulate(record: AccumulateGame) {
    const { Kernel, Antiquity, EndTime, Accumulate } = record
    const prize = collectedPrize(record)
    const pieces = prize > 0 ? maxAntiquity : Math.min(Number(Antiquity), maxAntiquity)
    this.endWin()
    this.ui.kernel.text = `x${Kernel}`
    // If there are fewer pieces than before, the server has already begun a new period.
    if (this.endsAt !== null && pieces >= this.currentAntiquity) this.addPieces(pieces)
    else this.showPieces(pieces)
    this.endsAt = EndTime > 0 && prize === 0 ? now() + EndTime * 1000 : null
    this.lbiTotalPrize.tweenValueto(prize > 0 ? prize : Number(Accumulate))
    if (prize > 0) this.after(timeToArrive, () => this.showWin())
  }

  protected override onLoad() {
    this.addCleanup(this.game.on('join', () => this.reset()))
    const arrange = () => this.ui.arrange(isBesideReels(stage) ? 'block' : 'strip')
    this.listenTo(stage.resized, arrange)
    arrange()
    this.reset()
  }

  /** Each room has its own pieces. The server sends them with the first result. */
  private reset() {
    this.endWin()
    this.endsAt = null
    this.showPieces(0)
    this.ui.kernel.text = ''
    this.lbiTotalPrize.setValue(0)
  }

  private showPieces(count: number) {
    this.currentAntiquity = count
    for (const [at, piece] of this.ui.pieces.entries()) piece.show(at < count)
  }

  /** Shows this many pieces. The newest one flies to its place. */
  private addPieces(count: number) {
    if (count === this.currentAntiquity) return
    this.showPieces(count)
    this.ui.pieces[count - 1]!.fly()
    AudioController.playSound(AudioTypes.MINI_GAME_ACTIVE)
  }

  private showWin() {
    this.showPieces(0)
    this.ui.win.active = true
    this.ui.coins.restart()
    this.after(timeOfWin, () => {
      this.endWin()
      this.lbiTotalPrize.setValue(0)
    })
  }

  private endWin() {
    this.cancelTimers()
    this.ui.win.active = false
  }

  protected override update() {
    const left = this.endsAt === null ? 0 : Math.max(Math.ceil((this.endsAt - now()) / 1000), 0)
    if (left === 0) this.endsAt = null
    if (left === this.secondsShown) return
    this.secondsShown = left
    this.ui.time.text = Tool.convertSecondToTime(left)
  }
}

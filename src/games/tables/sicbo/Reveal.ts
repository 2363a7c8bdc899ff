import { Component } from '#engine/component'
import { backOut, cubicOut, quadIn } from '#engine/ease'
import { loop } from '#engine/loop'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { BowlView } from '../kit/BowlView'
import type { LiveTable } from '../kit/LiveTable'
import { threeDice } from './dice'
import { sumOfDice } from './gates'
import { diceOf, type SicboResult, sideOf } from './rules'

const rest = { x: 0, y: 214, scale: 0.6 }
const forward = { x: 0, y: -20, scale: 1.6 }
const moving = 0.5
/** The sum is shown this many seconds after the bowl has begun to move, and for this many seconds. */
const [before, shown] = [1, 2]

/** Moves the bowl to the front, opens it, shows the sum of the dice and moves the bowl back. */
export class Reveal extends Component {
  private readonly bowlView: BowlView<SicboResult>
  private readonly bowl: Node
  private readonly words = text('', 'title', { size: 50 })
  private readonly banner = new Node({
    y: -186,
    width: 320,
    height: 92,
    active: false,
    children: [picture('board', { pin: everywhere }), this.words],
  })

  constructor(private readonly table: LiveTable<SicboResult>) {
    super()
    this.bowlView = new BowlView(table, {
      ...rest,
      ...threeDice(),
      onSeen: isByHand => this.tellAfter(isByHand ? 0 : before),
    })
    this.bowl = this.bowlView.node
    new Node({ z: 4, children: [this.bowl, this.banner] }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.table.on('result', result => this.open(result)))
    this.addCleanup(
      this.table.on('phase', phase => {
        if (phase !== 'open') this.goBack()
      }),
    )
  }

  private open(result: SicboResult) {
    const dice = diceOf(result)
    this.words.text = `${sumOfDice(dice)} - ${sideOf(dice)}`
    // For players who come late or have hidden the page, the bowl stays in its place.
    if (this.isLate) return
    stopTweens(this.bowl)
    tween(this.bowl).to(forward, moving, cubicOut)
  }

  private get isLate() {
    return loop.paused || this.table.state.phase !== 'open'
  }

  /** The sum must not be shown before the dice are visible. */
  private tellAfter(seconds: number) {
    if (this.isLate) return
    this.after(seconds, () => this.tell())
    this.after(seconds + shown, () => this.goBack(moving))
  }

  private tell() {
    this.bowlView.isNamed = false
    this.banner.active = true
    this.banner.scale = 0.5
    tween(this.banner).to({ scale: 1 }, 0.3, backOut)
  }

  private goBack(seconds = 0) {
    this.cancelTimers()
    stopTweens(this.bowl)
    this.banner.active = false
    this.bowlView.isNamed = true
    if (seconds === 0) Object.assign(this.bowl, rest)
    else tween(this.bowl).to(rest, seconds, quadIn)
  }
}

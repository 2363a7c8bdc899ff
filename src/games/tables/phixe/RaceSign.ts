/*
 * Switches one sign between two contents: words, with a medal if there is a winner, and an
 * hourglass with a bar and the seconds. Each new phase or result goes through `tell`, which brings
 * the words back. In the betting phase a timer then marks the time as due, and `update` swaps the
 * contents once the countdown has begun.
 */
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { numberedFrame } from '#engine/frames'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { tween } from '#engine/tween'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { progressBar } from '#engine/widgets/progressBar'
import type { LiveTable } from '../kit/LiveTable'
import type { Phase } from '../kit/rules'
import { carName, type PhiXeResult } from './rules'

const words: Readonly<Record<Phase, string>> = {
  pause: 'CHỜ VÁN MỚI',
  shake: '',
  bet: 'BẮT ĐẦU ĐẶT CƯỢC',
  closed: 'HẾT THỜI GIAN CƯỢC',
  open: 'CUỘC ĐUA BẮT ĐẦU',
  result: 'KẾT QUẢ',
}
/** For this many seconds the sign says that betting has begun. Then it shows the time. */
const announced = 1.5

/** The sign above the gates. It shows the time for betting, the phase, and the car that has won. */
export class RaceSign extends Component {
  private readonly bar = progressBar({ width: 186, x: -33, withText: false })
  private readonly seconds = numberLabel({ size: 34, x: 133 })
  private readonly time = new Node({
    active: false,
    children: [picture('icon-hourglass-done', { width: 34, height: 34, x: -148 }), this.bar, this.seconds],
  })
  private readonly words = text('', 'strong', { size: 24 })
  private readonly medal = picture('phixe-medal-1', { width: 40, height: 40, active: false })
  private readonly news = row({ gap: 10 }, [this.medal, this.words])
  /**
   * The most seconds left that were seen since the time appeared; this is the full bar.
   */
  private whole = 0
  /** True when the time shall be shown as soon as it is known. */
  private isTimeDue = false

  constructor(private readonly table: LiveTable<PhiXeResult>) {
    super()
    new Node({
      y: 173,
      width: 344,
      height: 46,
      children: [picture('pill-46', { pin: { left: 0, right: 0 }, height: 46 }), this.time, this.news],
    }).attach(this)
  }

  protected override onLoad() {
    this.addCleanup(this.table.on('phase', phase => this.tell(phase)))
    // The result can come after its phase has begun. Telling the phase again then adds the winner.
    this.addCleanup(this.table.on('result', () => this.tell(this.table.state.phase ?? 'pause')))
  }

  protected override update() {
    const { left, seconds } = this.table.countdown
    // When the timer ends, the countdown may still be at 0, so the swap waits here for the first
    // seconds.
    if (this.isTimeDue && left > 0) this.showTime()
    if (!this.time.active) return
    // A player who comes with 12 seconds left starts with a full bar; at 6 it is half full. Since
    // the time appears only with `left` above 0, `whole` is never 0 in the division.
    this.whole = Math.max(this.whole, left)
    this.bar.progress = left / this.whole
    this.seconds.text = String(seconds)
  }

  private tell(phase: Phase) {
    // Stops the timer of an earlier betting phase, which would otherwise bring the time back over
    // the words of a later phase.
    this.cancelTimers()
    const { result } = this.table.state
    // 0 stands for no winner: it hides the medal and selects the usual words of the phase.
    const winner = phase === 'result' && result ? result.GateID : 0
    this.medal.node.active = winner > 0
    if (winner) this.medal.frame = numberedFrame('phixe-medal', winner)
    this.words.text = winner ? `${carName(winner).toUpperCase()} THẮNG` : words[phase]
    this.time.active = false
    this.news.active = true
    this.news.scale = 0.7
    tween(this.news).to({ scale: 1 }, 0.25, backOut)
    this.isTimeDue = false
    if (phase === 'bet')
      this.after(announced, () => {
        this.isTimeDue = true
      })
  }

  private showTime() {
    this.isTimeDue = false
    // Forgets the length of the last countdown, or a shorter one would start with a bar that is
    // partly empty.
    this.whole = 0
    this.news.active = false
    this.time.active = true
  }
}

import { type Notices, type NoticeTicker, NotifyController } from '#core/controllers/NotifyController'
import { Windows } from '#core/windows/Windows'
import { afterFirstPicture } from '#engine/firstPicture'
import type { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { Pressable } from '#engine/widgets/pressable'
import { GetNotifyCommand } from './commands'
import { type NotifyItem, notifyLayout } from './layout'
import { type NoticeLine, noticeLines } from './noticeLine'

const name = 'Bảng TOP'

/** Wins that are shown before new ones are requested. */
const mostWins = 8

const lineSeconds = 4
const fade = 0.3
/** Seconds. A new line appears when the old one is gone. */
const beforeFade = 0.7
/** Seconds after which an empty list is requested again. */
const whenEmpty = 5
const pause = 0.4

/** Long lines move at this speed, in units per second. They start after a moment. */
const speed = 120
const reading = 1.2
const untilRun = beforeFade + fade + reading

/**
 * The ticker: it shows the portal's notice and the latest big wins, one after another, and then requests new ones. A
 * press opens the lists of the richest players.
 */
export class NotifyView extends Pressable implements NoticeTicker {
  private queue: NoticeLine[] = []
  private shown: NotifyItem | null = null
  private turn = 0

  constructor(private readonly ui = notifyLayout()) {
    super()
    ui.node.attach(this)
    this.onPress = () => Windows.show('top')
    this.listen(name)
  }

  protected override onLoad() {
    NotifyController.setNotifyView(this)
    void this.getNotify()
  }

  /** Lines fade only at an edge that they reach over, so the first and the last letter can be read. */
  protected override update() {
    const { items, window, edges } = this.ui
    const lines = items.map(({ node }) => node).filter(({ active }) => active)
    edges.beyond = {
      left: Math.max(...lines.map(({ x }) => -x), 0),
      right: Math.max(...lines.map(({ x, width }) => x + width - window.width), 0),
    }
  }

  async getNotify() {
    this.stop()
    const answer = await this.whileAlive(GetNotifyCommand.execute())
    if (answer.ok) this.onGetNotifyResponse(answer.data)
    else if (!this.shown && !this.queue.length) this.after(whenEmpty, () => void this.getNotify())
  }

  onGetNotifyResponse({ List }: Notices) {
    this.stop()
    this.queue = noticeLines(List ?? [], mostWins)
    if (this.queue.length) afterFirstPicture(this, () => this.showNext())
    else this.after(whenEmpty, () => void this.getNotify())
  }

  private showNext() {
    if (this.shown) this.hide(this.shown)
    this.shown = null
    const line = this.queue.shift()
    if (line) this.show(line, this.nextItem())
    else this.after(pause, () => void this.getNotify())
  }

  /** The two items take turns, because one can still be disappearing. */
  private nextItem() {
    this.turn = 1 - this.turn
    return this.ui.items[this.turn]!
  }

  private show(content: NoticeLine, item: NotifyItem) {
    this.shown = item
    item.setItem(content)
    this.caption = `${name}: ${item.words}`
    const { node: line } = item
    stopTweens(line)
    line.active = true
    line.opacity = 0
    line.x = 0
    tween(line).wait(beforeFade).to({ opacity: 255 }, fade)
    this.after(untilRun, () => this.run(line))
  }

  /**
   * The width is measured only now, because the tabs beside the ticker appear and disappear when a player signs in or
   * out.
   */
  private run(line: Node) {
    const rest = Math.max(line.width - this.ui.window.width, 0)
    const seconds = rest / speed
    if (rest) tween(line).by({ x: -rest }, seconds)
    this.after(Math.max(lineSeconds - untilRun, seconds + reading), () => this.showNext())
  }

  private hide({ node: line }: NotifyItem) {
    stopTweens(line)
    tween(line)
      .to({ opacity: 0 }, fade)
      .call(() => {
        line.active = false
      })
  }

  private stop() {
    this.cancelTimers()
    this.queue = []
    if (this.shown) this.hide(this.shown)
    this.shown = null
  }
}

/*
 * Lays three large cards over a dark shade, each a face with a back on top that can be pulled
 * away, together with a countdown and a button. Each successful show sets the faces, covers them
 * again and restarts the countdown. The view is hidden by the button or by the end of the
 * countdown, but only the button also calls open.
 */
import { PullAway } from '#core/kit/PullAway'
import { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import type { Timer } from '#engine/timers'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'
import { numberLabel } from '#engine/widgets/numberLabel'
import { picture } from '#engine/widgets/picture'
import { shade } from '#engine/widgets/shade'
import { type Card, faceOf } from '../../kit/deck'

const size = { width: 224, height: 312 }

/** The player's own cards, large and face down. He pulls the backs away to look at them. */
export class PeekView extends Component {
  private readonly faces = [0, 1, 2].map(() => picture('card-back', size))
  private readonly backs = [0, 1, 2].map(() => new PullAway(() => {}))
  private readonly lbTimeNan = numberLabel({ size: 54, y: 268 })
  private readonly btnOpen = button({ text: 'MỞ BÀI', height: 84, width: 300, y: -280 })
  private counting: Timer | null = null

  constructor(open: () => void) {
    super()
    const places = this.faces.map((face, at) => {
      const back = picture('card-back', size)
      back.node.attach(this.backs[at]!)
      // The cards are 224 wide and stand at x -252, 0 and 252, which leaves 28 between them.
      return stack({ ...size, x: (at - 1) * 252, z: 3 - at }, [picture('shadow', { ...size, y: -14 }), face, back])
    })
    stack({ pin: everywhere, active: false }, [
      shade({ opacity: 235 }),
      this.lbTimeNan,
      text('Kéo từng lá để nặn bài', 'caption', { y: 206, size: 23 }),
      ...places,
      this.btnOpen,
    ]).attach(this)
    this.btnOpen.onPress = () => {
      this.hide()
      open()
    }
  }

  show(cards: readonly Card[], seconds: number) {
    // With no time left or fewer than three cards nothing is touched, so a view that is already
    // open keeps its cards and its countdown.
    if (seconds <= 0 || cards.length < this.faces.length) return
    for (const [at, face] of this.faces.entries()) face.frame = faceOf(cards[at]!)
    this.node.active = true
    for (const back of this.backs) back.cover()
    let left = seconds
    const tell = () => {
      this.lbTimeNan.text = `${left}s`
    }
    tell()
    // Without this, the countdown of an earlier call would keep writing its own seconds and hide
    // the new cards too early.
    this.counting?.cancel()
    this.counting = this.every(1, () => {
      left--
      tell()
      if (left <= 0) this.hide()
    })
  }

  hide() {
    this.counting?.cancel()
    this.node.active = false
  }
}

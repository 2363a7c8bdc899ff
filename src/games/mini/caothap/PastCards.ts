/*
 * Shows the cards dealt so far in a scrolling strip, with a text over the same well. The caller
 * passes the whole list to `show` each time, and the component compares it with the list it drew
 * last to decide between adding cards and drawing the row again. After either, the last card gets
 * the frame and the strip scrolls to its end.
 */
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { everywhere, Node } from '#engine/node'
import { label, text } from '#engine/widgets/label'
import { type Picture, picture } from '#engine/widgets/picture'
import { ScrollView } from '#engine/widgets/scrollView'
import { type MiniCard, rankText, suitOf } from '../kit/cards'

const size = { width: 552, height: 74 }
const gap = 14

function pastCard(card: MiniCard) {
  const suit = suitOf(card)
  const isRed = suit === 'diamonds' || suit === 'hearts'
  const rank = text(rankText(card), 'name', { size: 30, x: -13, colour: isRed ? '#e3203c' : '#1a1d4d' })
  return new Node({ width: 62, height: 56, children: [picture(`minigame-past-${suit}`), rank] })
}

/** A row with the cards of this game, the newest at the right, or a text about the state of the game. */
export class PastCards extends Component {
  private readonly strip = row({ gap }, [])
  private readonly scroll = new ScrollView({
    direction: 'horizontal',
    content: this.strip,
    pin: { left: 14, right: 14, top: 6, bottom: 6 },
  })
  private readonly words = label({ style: 'name', size: 26 })
  private shown: readonly MiniCard[] = []
  /** Lies over the newest card. */
  private frame: Picture | null = null

  constructor(y: number) {
    super()
    const well = picture('well', { pin: everywhere })
    new Node({ ...size, y, children: [well, this.scroll, this.words] }).attach(this)
  }

  show(cards: readonly MiniCard[], words: string) {
    this.words.text = words
    // Compares the array itself, so a list changed in place would not be drawn again. The words
    // are already set by then and change in either case.
    if (cards === this.shown) return
    // With [9s] shown, [9s, Jh] adds only Jh. A shorter list, or a new array of the same length,
    // clears the row and draws it afresh.
    const isNext = cards.length > this.shown.length && this.shown.every((card, i) => card === cards[i])
    if (!isNext) this.strip.destroyChildren()
    for (const card of isNext ? cards.slice(this.shown.length) : cards) this.strip.add(pastCard(card))
    this.shown = cards
    this.frame?.node.destroy()
    this.frame = picture('minigame-past-frame')
    this.strip.children.at(-1)?.add(this.frame)
    // The row gets its new length a moment later.
    this.after(0.1, () => this.scroll.scrollToEnd())
  }
}

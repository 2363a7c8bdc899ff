/*
 * Lays out the event centre as a popup with a scrolling column of tabs on the left and a room for
 * one page on the right. Choosing a tab empties the room and builds the page anew, so a ranking
 * starts again with its first choices whenever it is opened.
 */
import { feedback, openLink } from '#core/config/links'
import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { button } from '#engine/widgets/button'
import { scrollView } from '#engine/widgets/scrollView'
import { tabs } from '#engine/widgets/tabs'
import { TabEventView } from '../TabEventView'
import { centre } from './centre'

const height = 586
const chooserWidth = 206
const feedbackTab = 'feedback'
/**
 * Serves both as the size of the room and as that of each ranking view inside it.
 */
const page = { width: 930, height }

/** The event centre. Every ranking has its own tab, and the requested one is shown first. */
export class EventView extends Component {
  private readonly room = new Node(page)

  constructor() {
    super()
    // A missing or unreadable number becomes 0, and an index without a ranking does too: with ten
    // rankings, a stored 12 opens the first.
    const stored = Number(Tool.getItem('@startTabEvent')) || 0
    const first = centre[stored] ? stored : 0
    const chooser = tabs({
      items: [
        ...centre.map(({ title }, i) => ({ id: String(i), text: title })),
        ...(feedback() ? [{ id: feedbackTab, text: 'Góp ý' }] : []),
      ],
      chosen: String(first),
      vertical: true,
      // The feedback tab has no index, so it must be told apart before the id is turned into a
      // number.
      change: id => (id === feedbackTab ? this.openFeedback() : this.openTab(Number(id))),
    })
    const list = scrollView({ width: chooserWidth, height, content: chooser })
    const content = row({ gap: 20, y: -19 }, [list, this.room])
    popupWindow({ title: 'SỰ KIỆN', size: 'list', content }).node.attach(this)
    this.openTab(first)
  }

  private openFeedback() {
    this.room.destroyChildren()
    this.room.add(button({ text: 'GỬI GÓP Ý', height: 84, width: 300, press: () => void openLink(feedback()) }))
  }

  /**
   * The old view is destroyed first, as the room holds one page at a time.
   */
  private openTab(index: number) {
    this.room.destroyChildren()
    this.room.add(new TabEventView(centre[index]!, page))
  }
}

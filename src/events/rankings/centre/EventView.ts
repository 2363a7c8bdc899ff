import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { scrollView } from '#engine/widgets/scrollView'
import { tabs } from '#engine/widgets/tabs'
import { TabEventView } from '../TabEventView'
import { centre } from './centre'

const height = 586
const chooserWidth = 206
const page = { width: 930, height }

/** The event centre: every ranking under a tab of its own, beginning with the one that was asked for. */
export class EventView extends Component {
  private readonly room = new Node(page)

  constructor() {
    super()
    const stored = Number(Tool.getItem('@startTabEvent')) || 0
    const first = centre[stored] ? stored : 0
    const chooser = tabs({
      items: centre.map(({ title }, i) => ({ id: String(i), text: title })),
      chosen: String(first),
      vertical: true,
      change: id => this.openTab(Number(id)),
    })
    const list = scrollView({ width: chooserWidth, height, content: chooser })
    const content = row({ gap: 20, y: -19 }, [list, this.room])
    popupWindow({ title: 'SỰ KIỆN', size: 'list', content }).node.attach(this)
    this.openTab(first)
  }

  private openTab(index: number) {
    this.room.destroyChildren()
    this.room.add(new TabEventView(centre[index]!, page))
  }
}

import type { Component } from '#engine/component'
import { column, row, space } from '#engine/layout'
import { type Child, Node } from '#engine/node'
import { type ButtonProps, button } from '#engine/widgets/button'
import { type TabItem, tabs as tabList } from '#engine/widgets/tabs'
import { popupWindow } from './PopupWindow'

/** Width and height of a page beside the tabs. */
export const pageSize = { width: 934, height: 574 } as const
const tabWidth = 200

export const sideButton = (props: ButtonProps) =>
  button({ kind: 'night', height: 62, width: tabWidth, textSize: 26, ...props })

export interface TabbedWindowProps<Id extends string> {
  title: string
  items: readonly TabItem<Id>[]
  /** Shown below the tabs. */
  foot?: readonly Child[]
}

/** A window with a column of tabs at the left and a page beside it. */
export function tabbedWindow<Id extends string>({ title, items, foot = [] }: TabbedWindowProps<Id>) {
  const { height } = pageSize
  const tabs = tabList<Id>({ vertical: true, items })
  const pages = new Node(pageSize)
  const window = popupWindow({
    title,
    size: 'list',
    content: row({ height, gap: 22, y: -15 }, [
      column({ width: tabWidth, height, gap: 10 }, [tabs, space(), ...foot]),
      pages,
    ]),
  })
  return { window, tabs, pages }
}

/** Pages of which one is shown. Each is created when it is first opened, and hidden while another one is open. */
export class Pages<Id extends string> {
  private readonly made = new Map<Id, Node>()
  private current: Id | null = null

  constructor(
    private readonly place: Node,
    /** Creates a page and passes it to `mount`. It may do so later, when the page is loaded. */
    private readonly make: (id: Id) => void,
  ) {}

  get shown() {
    return this.current
  }

  has(id: Id) {
    return this.made.has(id)
  }

  /**
   * The old page is hidden before the new one is created: when it hides, it stores things that the new one may read,
   * such as a waiting time.
   */
  show(id: Id) {
    this.current = id
    const page = this.made.get(id)
    if (page?.active) return page.call('reopened')
    for (const other of this.made.values()) other.active = false
    if (page) page.active = true
    else this.make(id)
  }

  mount(id: Id, page: Node | Component) {
    const node = page instanceof Node ? page : page.node
    // While this page was loading, the player may have opened another one.
    node.active = this.current === id
    this.made.set(id, node)
    this.place.add(node)
  }
}

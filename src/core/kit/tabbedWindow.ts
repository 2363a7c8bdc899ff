import type { Component } from '#engine/component'
import { column, row, space } from '#engine/layout'
import { type Child, Node } from '#engine/node'
import { type ButtonProps, button } from '#engine/widgets/button'
import { type TabItem, tabs as tabList } from '#engine/widgets/tabs'
import { popupWindow } from './PopupWindow'

/** The room of a page, right of the tabs. */
export const pageSize = { width: 934, height: 574 } as const
const tabWidth = 200

/** A button below the column of tabs. */
export const sideButton = (props: ButtonProps) =>
  button({ kind: 'night', height: 62, width: tabWidth, textSize: 26, ...props })

export interface TabbedWindowProps<Id extends string> {
  title: string
  items: readonly TabItem<Id>[]
  /** Below the tabs. */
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

/** Pages that share a place. Each is made when it is first looked at, and hidden while another one shows. */
export class Pages<Id extends string> {
  private readonly made = new Map<Id, Node>()
  private current: Id | null = null

  constructor(
    private readonly place: Node,
    /** Hands the page to `mount`, perhaps later. */
    private readonly make: (id: Id) => void,
  ) {}

  get shown() {
    return this.current
  }

  has(id: Id) {
    return this.made.has(id)
  }

  /** The page that goes is hidden first: it keeps what the next one may read, such as the wait for a code. */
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
    // Another page may have been asked for while this one was on its way.
    node.active = this.current === id
    this.made.set(id, node)
    this.place.add(node)
  }
}

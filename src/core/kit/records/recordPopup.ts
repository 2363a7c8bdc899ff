import { listSize, type PopupWindow, type PopupWindowProps, popupWindow } from '#core/kit/PopupWindow'
import type { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { tabs } from '#engine/widgets/tabs'

export interface RecordTab {
  text: string
  list: Component
  /** Shown at the upper right while this tab is open. */
  tools?: Component
}

export interface RecordPopup extends PopupWindow {
  /** Opens a tab by its index. */
  choose(tab: number): void
}

export interface RecordPopupProps extends Pick<PopupWindowProps, 'title' | 'name' | 'z'> {
  /** One list, or several under tabs. The open one loads its records. */
  list?: Component
  tabs?: readonly RecordTab[]
  /** Shown at the upper right of every tab, such as a filter. */
  tools?: Component
}

const edge = { side: 32, top: 62, foot: 24 }
const lineHeight = 74

/** A window with a history or a top list. */
export function recordPopup({ title, name, z, list, tabs: pages = [], tools }: RecordPopupProps): RecordPopup {
  const allTools = [tools, ...pages.map(page => page.tools)]
  const hasLine = pages.length > 0 || !!tools
  const lists = list ? [list] : pages.map(page => page.list)
  const top = edge.top + (hasLine ? lineHeight : 0)
  for (const one of lists) one.node.pin = { left: edge.side, right: edge.side, top, bottom: edge.foot }
  const show = (index: number) => {
    lists.forEach((one, i) => {
      one.node.active = i === index
      const own = pages[i]?.tools
      if (own) own.node.active = i === index
    })
  }
  show(0)
  const chooser =
    pages.length > 0 &&
    tabs({
      items: pages.map(({ text }, i) => ({ id: String(i), text })),
      change: id => show(Number(id)),
      pin: { left: edge.side, top: edge.top },
    })
  for (const one of allTools) if (one) one.node.pin = { right: edge.side, top: edge.top }
  const window = popupWindow({
    title,
    name,
    z,
    size: 'list',
    content: stack(listSize, [chooser || null, ...allTools, ...lists]),
  })
  const choose = (tab: number) => {
    if (chooser) chooser.chosen = String(tab)
    show(tab)
  }
  return Object.assign(window, { choose })
}

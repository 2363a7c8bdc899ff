import { type PopupWindow, type PopupWindowProps, popupWindow } from '#core/kit/PopupWindow'
import type { Component } from '#engine/component'
import { stack } from '#engine/layout'
import { tabs } from '#engine/widgets/tabs'

export interface RecordTab {
  text: string
  list: Component
}

export interface RecordPopupProps extends Pick<PopupWindowProps, 'title' | 'name' | 'z'> {
  /** A record list alone, or several under tabs. The one that shows fetches its records. */
  list?: Component
  tabs?: readonly RecordTab[]
  /** At the upper right, such as a filter. */
  tools?: Component
}

const panel = { width: 1220, height: 672 }
const edge = { side: 32, top: 62, foot: 24 }
const lineHeight = 74

/** The window of a history or a top list. */
export function recordPopup({ title, name, z, list, tabs: pages = [], tools }: RecordPopupProps): PopupWindow {
  const hasLine = pages.length > 0 || !!tools
  const lists = list ? [list] : pages.map(page => page.list)
  const top = edge.top + (hasLine ? lineHeight : 0)
  for (const one of lists) one.node.pin = { left: edge.side, right: edge.side, top, bottom: edge.foot }
  const choose = (index: number) => {
    lists.forEach((one, i) => {
      one.node.active = i === index
    })
  }
  choose(0)
  const chooser =
    pages.length > 0 &&
    tabs({
      items: pages.map(({ text }, i) => ({ id: String(i), text })),
      change: id => choose(Number(id)),
      pin: { left: edge.side, top: edge.top },
    })
  if (tools) tools.node.pin = { right: edge.side, top: edge.top }
  return popupWindow({
    title,
    name,
    z,
    size: 'list',
    content: stack(panel, [chooser || null, tools, ...lists]),
  })
}

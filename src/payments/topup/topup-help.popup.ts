import { Config } from '#core/config'
import { popupWindow } from '#core/kit/PopupWindow'
import { WebView } from '#core/kit/WebView'
import { Node } from '#engine/node'

/** How to pay in, a page of the portal's. */
export function create() {
  const page = new WebView()
  const room = new Node({ width: 1156, height: 572, y: -15 })
  room.attach(page)
  page.load(Config.topupHelp())
  return popupWindow({ title: 'HƯỚNG DẪN', size: 'list', content: room })
}

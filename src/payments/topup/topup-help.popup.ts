import { Config } from '#core/config'
import { popupWindow } from '#core/kit/PopupWindow'
import { WebView } from '#core/kit/WebView'
import { stack } from '#engine/layout'
import { shade } from '#engine/widgets/shade'

/** A page of the portal that explains how to pay in. */
export function create() {
  const page = new WebView(20)
  const room = stack({ width: 1156, height: 572, y: -15 }, [shade({ opacity: 1 })])
  room.attach(page)
  page.load(Config.topupHelp())
  return popupWindow({ title: 'HƯỚNG DẪN', size: 'list', content: room })
}

import { LobbyController } from '#core/controllers/LobbyController'
import { popupWindow } from '#core/kit/PopupWindow'
import { stack } from '#engine/layout'
import { SecurityView } from './SecurityView'

/** The security page in a separate window, without the account popup. No button of the portal opens it. */
export function create() {
  const window = popupWindow({ title: 'BẢO MẬT', size: [1000, 672], content: stack({ y: -15 }, [new SecurityView()]) })
  window.onClosed = () => LobbyController.destroySecurityView()
  return window
}

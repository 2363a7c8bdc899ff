/*
 * Builds the gift code window, whose closing tells the lobby controller to destroy the gift code
 * view.
 */
import { LobbyController } from '#core/controllers/LobbyController'
import { popupWindow } from '#core/kit/PopupWindow'
import { GiftcodeView } from './GiftcodeView'

export function create() {
  const window = popupWindow({ title: 'GIFTCODE', size: 'fit', content: new GiftcodeView() })
  window.onClosed = () => LobbyController.destroyGiftcodeView()
  return window
}

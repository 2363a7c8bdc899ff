import { Config } from '#core/config'
import { PopupController } from '#core/popups/PopupController'

const failed = 'Không mở được trò chơi. Vui lòng thử lại!'
const blocked = 'Trình duyệt đã chặn cửa sổ mới. Bấm MỞ GAME để vào chơi.'

/**
 * Opens a game's web page. Browsers allow a new window only shortly after a press. If it is too late, the player gets a
 * button to press.
 */
export function openOutside(address: string) {
  if (Config.openLink(address)) return
  PopupController.showPopupSimple(blocked, 'MỞ GAME', () => {
    PopupController.closePopup()
    if (!Config.openLink(address)) PopupController.showMessageError(failed)
  })
}

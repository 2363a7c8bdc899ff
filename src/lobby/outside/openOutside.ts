import { Config } from '#core/config'
import { PopupController } from '#core/popups/PopupController'

const failed = 'Không mở được trò chơi. Vui lòng thử lại!'
const blocked = 'Trình duyệt đã chặn cửa sổ mới. Bấm MỞ GAME để vào chơi.'

/** Opens a game's page. Browsers let a window open only soon after a press: where it was too late, the player presses once more. */
export function openOutside(address: string) {
  if (Config.openLink(address)) return
  PopupController.showPopupSimple(blocked, 'MỞ GAME', () => {
    PopupController.closePopup()
    if (!Config.openLink(address)) PopupController.showMessageError(failed)
  })
}

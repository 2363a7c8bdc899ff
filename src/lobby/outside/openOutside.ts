import { Config } from '#core/config'
import { PopupController } from '#core/popups/PopupController'
import { afterMs } from '#engine/wallclock'

const failed = 'Không mở được trò chơi. Vui lòng thử lại!'
const blocked = 'Trình duyệt đã chặn cửa sổ mới. Bấm MỞ GAME để vào chơi.'

/**
 * Opens a game's web page after the server has told its address. Browsers allow a new window only shortly after a press.
 * If it is too late, the player gets a button to press. Safari never allows it while a script handles an answer, but
 * right after that it does.
 */
export const openOutside = (address: string) => afterMs(0, () => openOrAsk(address))

function openOrAsk(address: string) {
  if (Config.openLink(address)) return
  PopupController.showPopupSimple(blocked, 'MỞ GAME', () => {
    PopupController.closePopup()
    if (!Config.openLink(address)) PopupController.showMessageError(failed)
  })
}

/*
 * Builds a small popup that tells players where event gifts arrive and leads them on to the
 * account view.
 */
import { NoteDepth } from '#core/config/layers'
import { AccountTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { popupWindow } from '#core/kit/PopupWindow'
import { column, row } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { text } from '#engine/widgets/label'

/** News about an event, with buttons for the code app and for the mails. */
export const create = () => {
  // Returns the handler instead of acting at once, because it is called while the buttons are
  // being built. On a press, the account view opens on the given tab and the event popup is then
  // destroyed.
  const goTo = (tab: AccountTab) => () => {
    LobbyController.createAccountView(tab)
    LobbyController.destroyEventPopupView()
  }
  const content = column({ gap: 26 }, [
    text('Quà sự kiện được gửi qua hộp thư. Hãy liên kết app bảo mật để nhận quà an toàn.', 'body', {
      wrap: 480,
      lineHeight: 32,
    }),
    row({ gap: 20 }, [
      button({ kind: 'azure', text: 'Liên kết app', width: 230, press: goTo(AccountTab.SAFE_PLUS) }),
      button({ text: 'Mở hộp thư', width: 230, press: goTo(AccountTab.INBOX) }),
    ]),
  ])
  return popupWindow({ title: 'SỰ KIỆN', size: 'fit', z: NoteDepth.POPUP_GIFTCODE, content })
}

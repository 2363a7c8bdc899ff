import { ShopTab, X2Tab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { column, grid, row } from '#engine/layout'
import { button } from '#engine/widgets/button'

/** The ways to pay in for which the player gets double the amount. No button of the portal opens it. */
export const create = () => {
  const leave = (open: () => void) => () => {
    open()
    LobbyController.destroyX2PopupView()
  }
  const way = (text: string, tab: ShopTab) =>
    button({ kind: 'jade', text, width: 280, press: leave(() => LobbyController.createShopView(tab)) })
  const openEvent = () => {
    if (!LoginController.checkLogin()) return
    Tool.setItem('@startTabEvent', '1')
    LobbyController.createEventViewTopVP()
    LobbyController.destroyX2PopupView()
  }
  const content = column({ gap: 24 }, [
    grid({ columns: 2, gap: 16 }, [
      way('Thẻ cào', ShopTab.CARD),
      way('Ví điện tử', ShopTab.MOMO),
      way('Ngân hàng', ShopTab.BANK),
      way('Đại lý', ShopTab.AGENCY),
    ]),
    row({ gap: 16 }, [
      button({
        kind: 'night',
        text: 'Thể lệ',
        width: 280,
        press: leave(() => LobbyController.createX2RewardView(X2Tab.RULES)),
      }),
      button({ kind: 'azure', text: 'Đua TOP VIP', width: 280, press: openEvent }),
    ]),
  ])
  return popupWindow({ title: 'NẠP X2', size: 'fit', content })
}

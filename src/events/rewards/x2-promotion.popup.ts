/*
 * Builds a popup with four tiles for ways to pay in, a button to the VIP ranking and a link to the
 * rules. The tiles and the link open their target and then close this popup through `leave`. The
 * ranking button has its own handler, as it checks the login first.
 */
import { loadSheet } from '#assets/sheets'
import { ShopTab, X2Tab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { largeIcon } from '#core/kit/largeIcon'
import { popupWindow } from '#core/kit/PopupWindow'
import { Tool } from '#core/tool'
import { column, row } from '#engine/layout'
import { button } from '#engine/widgets/button'
import { IconButton } from '#engine/widgets/iconButton'
import { text } from '#engine/widgets/label'
import { picture } from '#engine/widgets/picture'
import { textButton } from '#engine/widgets/textButton'
import { channelIcons } from './channelIcons'

const tile = { width: 212, height: 224 }

function channelTile(caption: string, channel: keyof typeof channelIcons, press: () => void) {
  const made = new IconButton({ ...tile, face: 'vip-tile', caption, press })
  made.node.add(picture('glow', { width: 250, height: 210, y: 24, tint: '#ffb24a', opacity: 100 }))
  made.node.add(largeIcon(channelIcons[channel], { width: 116, height: 116, y: 26 }))
  made.node.add(text(caption, 'name', { size: 28, y: -72 }))
  return made
}

export const load = () => loadSheet('vip')

/** The ways to pay in for which the player gets double the amount. No button of the portal opens it. */
export const create = () => {
  // Returns a press handler instead of acting at once, so the target opens only when the button is
  // pressed.
  const leave = (open: () => void) => () => {
    open()
    LobbyController.destroyX2PopupView()
  }
  const openShop = (tab: ShopTab) => leave(() => LobbyController.createShopView(tab))
  const openEvent = () => {
    // Without a login nothing more is opened here and this popup stays, which `leave` could not do
    // because it closes in every case.
    if (!LoginController.checkLogin()) return
    // Stored before the view is created, so that the view can read it while it is being built.
    Tool.setItem('@startTabEvent', '1')
    LobbyController.createEventViewTopVP()
    LobbyController.destroyX2PopupView()
  }
  const content = column({ gap: 22, padding: [0, 0, 10, 0] }, [
    row({ gap: 14 }, [
      channelTile('Thẻ cào', 'card', openShop(ShopTab.CARD)),
      channelTile('Ví điện tử', 'wallet', openShop(ShopTab.MOMO)),
      channelTile('Ngân hàng', 'bank', openShop(ShopTab.BANK)),
      channelTile('Đại lý', 'agency', openShop(ShopTab.AGENCY)),
    ]),
    button({ kind: 'azure', text: 'Đua TOP VIP', width: 280, press: openEvent }),
    textButton({ text: 'Thể lệ', press: leave(() => LobbyController.createX2RewardView(X2Tab.RULES)) }),
  ])
  return popupWindow({ title: 'NẠP X2', size: 'fit', content })
}

import { Config } from '#core/config'
import { ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { Tool } from '#core/tool'

const signedIn = (open: (value: string) => void) => (value: string) => {
  if (LoginController.checkLogin()) open(value)
}

/** The event that the VIP race begins with. */
export const firstEvent = '1'

/** Where banners and menus lead. Banners of the portal name them, so the names stay. */
export const ways = {
  momo: signedIn(() => LobbyController.createShopView(ShopTab.MOMO)),
  treasure: signedIn(() => LobbyController.createTreasureView()),
  'treasure-top': signedIn(() => LobbyController.createTreasureTopView()),
  wheel: signedIn(() => LobbyController.createVQMMView()),
  /** With the tab to begin on. */
  vip: signedIn(tab => {
    Tool.setItem('@startTabEvent', tab)
    LobbyController.createEventViewTopVP()
  }),
  'app-otp': () => LobbyController.createAppSafeHelpView(),
  dns: () => LobbyController.createDNSHelpView(),
  'update-account': () => LobbyController.createUpdateAccountView(),
  'move-account': () => LobbyController.createMoveDulmView(),
  url: (address: string) => void Config.openLink(address),
}

export const isWay = (name: string): name is keyof typeof ways =>
  Object.hasOwn(ways, name) && (name !== 'dns' || Config.hasDnsHelp())

import { Config } from '#core/config'
import { ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { Tool } from '#core/tool'

const signedIn = (open: (value: string) => void) => (value: string) => {
  if (LoginController.checkLogin()) open(value)
}

/** What the portal's own buttons store for the VIP event. */
export const firstEvent = '1'

/** What banners and menus can open. The portal's banners use these names, so do not change them. */
export const destinations = {
  momo: signedIn(() => LobbyController.createShopView(ShopTab.MOMO)),
  treasure: signedIn(() => LobbyController.createTreasureView()),
  'treasure-top': signedIn(() => LobbyController.createTreasureTopView()),
  wheel: signedIn(() => LobbyController.createVQMMView()),
  /** The value is for the event centre. The window of the VIP event has no tabs and does not read it. */
  vip: signedIn(value => {
    Tool.setItem('@startTabEvent', value)
    LobbyController.createEventViewTopVP()
  }),
  'app-otp': () => LobbyController.createAppSafeHelpView(),
  dns: () => LobbyController.createDNSHelpView(),
  'update-account': () => LobbyController.createUpdateAccountView(),
  'move-account': () => LobbyController.createMoveDulmView(),
  url: (address: string) => void Config.openLink(address),
}

export const isDestination = (name: string): name is keyof typeof destinations =>
  Object.hasOwn(destinations, name) && (name !== 'dns' || Config.hasDnsHelp())

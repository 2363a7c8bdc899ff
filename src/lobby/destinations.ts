import { Config } from '#core/config'
import { ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { signedIn } from '#core/session/signedIn'
import { Tool } from '#core/tool'

/** All destinations get a value, but few need it. */
const forPlayer = signedIn<[value: string]>

/** What the portal's own buttons store for the VIP event. */
export const firstEvent = '1'

/** What banners and menus can open. The portal's banners use these names, so do not change them. */
export const destinations = {
  momo: forPlayer(() => LobbyController.createShopView(ShopTab.MOMO)),
  treasure: forPlayer(() => LobbyController.createTreasureView()),
  'treasure-top': forPlayer(() => LobbyController.createTreasureTopView()),
  wheel: forPlayer(() => LobbyController.createVQMMView()),
  /** The value is for the event centre. The window of the VIP event has no tabs and does not read it. */
  vip: forPlayer(value => {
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

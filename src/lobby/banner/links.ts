/*
 * Splits a banner's address into a picture and an action. The name selects an opener from a fixed
 * table, and the value is kept until the banner is pressed and then passed on. Openers wrapped in
 * signedIn ask LoginController.checkLogin() at each press, while the help windows, the account
 * moves and plain links run without that question.
 */
import { Config } from '#core/config'
import { ShopTab } from '#core/config/tabs'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { Tool } from '#core/tool'

const signedIn =
  (open: (value: string) => void) =>
  (value = '') => {
    if (LoginController.checkLogin()) open(value)
  }

export const openTopUp = signedIn(() => LobbyController.createShopView(ShopTab.MOMO))

/** What a banner can open, by the name that stands behind the "#" of its address. */
const targets: Readonly<Partial<Record<string, (value: string) => void>>> = {
  momo: openTopUp,
  treasure: signedIn(() => LobbyController.createTreasureView()),
  wheel: signedIn(() => LobbyController.createVQMMView()),
  vip: signedIn(tab => {
    Tool.setItem('@startTabEvent', tab)
    LobbyController.createEventViewTopVP()
  }),
  'app-otp': () => LobbyController.createAppSafeHelpView(),
  dns: () => LobbyController.createDNSHelpView(),
  'update-account': () => LobbyController.createUpdateAccountView(),
  'move-account': () => LobbyController.createMoveDulmView(),
  url: address => void Config.openLink(address),
}

export interface Banner {
  picture: string
  open: (() => void) | null
}

/** "https://host/vip.webp#vip=1" is a picture that opens the VIP event on its first tab. */
export function readBanner(address: string): Banner {
  const [, picture = '', name = '', value = ''] = /^([^#]*)#?([^=]*)=?(.*)$/.exec(address) ?? []
  const open = targets[name]
  return { picture, open: open ? () => open(value) : null }
}

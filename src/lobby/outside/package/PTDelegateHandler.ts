import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { Scenes } from '#core/windows/Scenes'
import { device } from '#engine/device'
import { hidePackageScene } from './scene'

const KEY_LOGIN_URL = 'urlLoginObject'
const INTEGRATE_LOGIN_SCENE = 'lobby'

/** If another page has opened the client, it can name an address to which players return. */
function landingPage(): string {
  const owner = (globalThis as Record<string, unknown>)[KEY_LOGIN_URL] as { landing_page_url?: unknown } | undefined
  return typeof owner?.landing_page_url === 'string' ? owner.landing_page_url : ''
}

/** Closes a package of another maker. */
export const PTDelegateHandler = {
  KEY_LOGIN_URL,
  INTEGRATE_LOGIN_SCENE,
  gI: () => PTDelegateHandler,

  jumpToLobby() {
    const landing = landingPage()
    if (landing && device.isNative) return void device.openUrl(landing)
    if (landing && device.page.replace(landing)) return
    hidePackageScene()
    Scenes.run(INTEGRATE_LOGIN_SCENE)
    // The player is still signed in, but the game may have changed his balance.
    if (!LoginController.getLoginState()) return
    LobbyController.loginSuccess()
    LobbyController.refreshAccountInfo()
  },

  jumpToLogin() {
    PTDelegateHandler.jumpToLobby()
  },

  onSceneChanged() {},
}

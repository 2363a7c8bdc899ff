import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { Scenes } from '#core/windows/Scenes'
import { device } from '#engine/device'
import { hidePackageScene } from './scene'

const KEY_LOGIN_URL = 'urlLoginObject'
const INTEGRATE_LOGIN_SCENE = 'lobby'

/** A page around the client may want its players back. */
function landingPage(): string {
  const owner = (globalThis as Record<string, unknown>)[KEY_LOGIN_URL] as { landing_page_url?: unknown } | undefined
  return typeof owner?.landing_page_url === 'string' ? owner.landing_page_url : ''
}

/** The way out of an outside package. */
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
    // Nobody signed out meanwhile, but the game may have changed the balance.
    if (!LoginController.getLoginState()) return
    LobbyController.loginSuccess()
    LobbyController.refreshAccountInfo()
  },

  jumpToLogin() {
    PTDelegateHandler.jumpToLobby()
  },

  onSceneChanged() {},
}

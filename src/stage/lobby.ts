import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { GetConfigCommand } from '#lobby/root/commands'

const nothing = () => {}

/** Replaces the lobby for the other screens: they read the portal's links from it and call it after a sign-in. */
export async function standInForLobby() {
  const config = await GetConfigCommand.execute({ service_id: 6 })
  LobbyController.setLobbyView({
    alive: true,
    getConfigServer: () => (config.ok ? config.data : null),
    loginSuccess: () => PopupController.showMessage(`Đã đăng nhập: ${LoginController.getNickname()}`),
    checkAudioBg: () => false,
    setIsAudioBg: nothing,
    silenceAudioBg: nothing,
    joinGame: nothing,
    destroyDynamicView: nothing,
    destroyAllMiniGameView: nothing,
    activeNodeLobby: nothing,
    activeNodeTopBar: nothing,
    refreshAccountInfo: async () => {},
    awaitAccountInfo: async () => {},
  })
}

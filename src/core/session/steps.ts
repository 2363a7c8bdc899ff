/*
 * Registers the core's part of signing out. Nothing runs at registration: `cleanUpSession` later
 * runs the steps by their `LogoutOrder` number, whatever the order of the calls here. Call it
 * once, since `onLogout` would add every step a second time.
 */
import { removeSessionId } from '#core/analytics/session'
import { BalanceController } from '#core/balance/BalanceController'
import { HubController } from '#core/net/HubController'
import { ServerConnector } from '#core/net/ServerConnector'
import { PopupController } from '#core/popups/PopupController'
import { Windows } from '#core/windows/Windows'
import { LobbyController } from '../controllers/LobbyController'
import { LoginController } from '../controllers/LoginController'
import { LogoutOrder, onLogout } from './logout'

/** What the core does when the player signs out. */
export function registerLogoutSteps() {
  onLogout(LogoutOrder.BALANCE, () => {
    BalanceController.setBalance(0)
  })
  onLogout(LogoutOrder.TOKEN, () => ServerConnector.setToken(null))
  onLogout(LogoutOrder.GAMES, () => LobbyController.destroyAllMiniGameView())
  onLogout(LogoutOrder.PORTAL_HUB, () => HubController.disconnectPortalHub())
  onLogout(LogoutOrder.STATE, () => {
    LoginController.clear()
    LobbyController.setDulmOffCheckData(null)
  })
  // Closing popups in `PopupView` also ends the busy overlay and clears its `notice`.
  onLogout(LogoutOrder.POPUPS, () => PopupController.closePopup())
  // Runs after `STATE` (120 against 100), so the login data is already cleared when the bars
  // update.
  onLogout(LogoutOrder.BARS, () => LobbyController.updateUILogin(true))
  // Open windows may show data of the old player.
  onLogout(LogoutOrder.WINDOWS, () => Windows.closeAll())
  onLogout(LogoutOrder.ANALYTICS, removeSessionId)
}

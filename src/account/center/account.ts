import type { AccountInfo } from '#core/account'
import { Config } from '#core/config'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { Windows } from '#core/windows/Windows'

/** The name of the field that contains the player's account in the code app. */
export const appAccountField = () => (Config.isAlternateEdition() ? 'UserNameSafeNo' : 'PhoneSafeNo')

/** The player's account in the code app. Null when it is not linked. */
export const appAccount = () => LoginController.getLoginResponse()?.[appAccountField()] || null

/** A phone number counts as linked only after a code has confirmed it. */
export function linkedPhone(): string | null {
  const account = LoginController.getLoginResponse()
  return (account?.IsFirstUseOtp === 1 && account.PhoneNumber) || null
}

/** Changes the account in memory after the portal has accepted a change. Later the account is read again. */
export function changeAccount(changes: Partial<AccountInfo>) {
  const account = LoginController.getLoginResponse()
  if (account) LoginController.setLoginResponse({ ...account, ...changes })
}

/** After a security setting has changed, the popup closes and the lobby reads the account again. */
export function finishSecurityChange(page: { alive: boolean }, changes: Partial<AccountInfo>, message: string) {
  changeAccount(changes)
  if (page.alive) {
    Windows.close('security')
    LobbyController.destroyAccountView()
  } else LobbyController.refreshAccountInfo()
  PopupController.showMessage(message)
}

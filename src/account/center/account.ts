import type { AccountInfo } from '#core/account'
import { Config } from '#core/config'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { Windows } from '#core/windows/Windows'

/** Where the account keeps the player's name in the code app. */
export const appAccountField = () => (Config.isAlternateEdition() ? 'UserNameSafeNo' : 'PhoneSafeNo')

/** The linked account of the code app, if any. */
export const appAccount = () => LoginController.getLoginResponse()?.[appAccountField()] || null

/** Only a number that was proved by a code counts as linked. */
export function linkedPhone(): string | null {
  const account = LoginController.getLoginResponse()
  return (account?.IsFirstUseOtp === 1 && account.PhoneNumber) || null
}

/** Keeps what the portal has just agreed to, until the account is read afresh. */
export function changeAccount(changes: Partial<AccountInfo>) {
  const account = LoginController.getLoginResponse()
  if (account) LoginController.setLoginResponse({ ...account, ...changes })
}

/** A change in how the account is secured ends the popup, and the lobby reads the account afresh. */
export function finishSecurityChange(page: { alive: boolean }, changes: Partial<AccountInfo>, message: string) {
  changeAccount(changes)
  if (page.alive) {
    Windows.close('security')
    LobbyController.destroyAccountView()
  } else LobbyController.refreshAccountInfo()
  PopupController.showMessage(message)
}

import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController, LoginType } from '#core/controllers/LoginController'
import { remember } from '#core/session/remembered'
import type { NextStep } from '#core/session/signIn'

/** Opens what the player must still do after his sign-in. When there is nothing left, he enters the lobby. */
export function enter(next: NextStep) {
  if (next === 'one-time-code') return LoginController.showOTP(true)
  if (next === 'display-name') return LoginController.showNickname(true)
  rememberPlayer()
  LobbyController.loginSuccess()
  LobbyController.destroyLoginView()
}

function rememberPlayer() {
  const name = LoginController.getUsername()
  const password = LoginController.getPassword()
  if (LoginController.getLoginType() === LoginType.Type1 && name && password) void remember({ name, password })
}

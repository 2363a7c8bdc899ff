import { LoginController } from '#core/controllers/LoginController'
import { LoginCommand } from '#core/session/LoginCommand'
import { receiveSignIn } from '#core/session/signIn'
import type { Component } from '#engine/component'
import type { Node } from '#engine/node'

/** For the stage page: a screen as a player of the sandbox sees it, with the real requests behind it. */
export const asPlayer = (userName: string, make: () => Node | Component) => async () => {
  const answer = await LoginCommand.execute(userName, 'demo123456')
  if (answer.ok) {
    receiveSignIn(answer.data)
    LoginController.setLoginState(true)
  }
  return make()
}

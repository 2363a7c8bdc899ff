import { BalanceController } from '#core/balance/BalanceController'
import { LoginController } from '#core/controllers/LoginController'
import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { LoginCommand } from './LoginCommand'
import { receiveSignIn } from './signIn'

/** Signs in a player of the sandbox, for the stage page. */
export async function enterSandbox(userName: string) {
  const answer = await LoginCommand.execute(userName, 'demo123456')
  if (!answer.ok) return
  receiveSignIn(answer.data)
  BalanceController.updateRealBalance(answer.data.AccountInfo.Balance)
  LoginController.setLoginState(true)
}

/** Signs in a player of the sandbox and then creates a screen. Its requests are real. */
export const asPlayer = (userName: string, make: () => Node | Component | Promise<Node | Component>) => async () => {
  await enterSandbox(userName)
  return make()
}

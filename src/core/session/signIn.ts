import type { SignIn } from '#core/account'
import { LoginController } from '#core/controllers/LoginController'
import { portalPost } from '#core/net/command'
import { ServerConnector } from '#core/net/ServerConnector'

/** An endpoint that signs the player in. */
export const signInPost = <Body extends object>(path: string) =>
  portalPost<Body, SignIn>(path, { needs: 'AccountInfo' })

/** What a player must still do after the server has accepted the sign-in. */
export type NextStep = 'display-name' | 'one-time-code' | 'none'

/**
 * Stores the result of a sign-in and returns what the player must do next. All ways to sign in use it. `codeGiven` is
 * true when he has just entered a one-time code.
 */
export function receiveSignIn({ AccountInfo, NextVIP, TopVP, Token }: SignIn, codeGiven = false): NextStep {
  const owesCode = AccountInfo.AuthenType > 0 && !codeGiven
  // Until the player has entered the code, the token is not stored: a reload must not sign him in without it.
  if (Token && !owesCode) ServerConnector.setToken(Token)
  LoginController.setLoginResponse(AccountInfo)
  LoginController.setNextVPResponse(NextVIP)
  LoginController.setNickname(AccountInfo.AccountName)
  LoginController.setUserId(AccountInfo.AccountID)
  if (TopVP !== undefined) LoginController.setTopVPResponse(TopVP)
  if (owesCode) return 'one-time-code'
  return AccountInfo.AccountName === null ? 'display-name' : 'none'
}

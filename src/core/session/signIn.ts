import type { SignIn } from '#core/account'
import { LoginController } from '#core/controllers/LoginController'
import { ServerConnector } from '#core/net/ServerConnector'

/** What a player still owes after the server has accepted the sign-in. */
export type NextStep = 'display-name' | 'one-time-code' | 'none'

/**
 * Keeps what a sign-in brought, the same for every road in, and tells what comes next. The account asks for codes for
 * ever; `codeGiven` tells that this sign-in has brought its own.
 */
export function receiveSignIn({ AccountInfo, NextVIP, TopVP, Token }: SignIn, codeGiven = false): NextStep {
  const owesCode = AccountInfo.AuthenType > 0 && !codeGiven
  // A session that still waits for its code must not survive a reload.
  if (Token && !owesCode) ServerConnector.setToken(Token)
  LoginController.setLoginResponse(AccountInfo)
  LoginController.setNextVPResponse(NextVIP)
  LoginController.setNickname(AccountInfo.AccountName)
  LoginController.setUserId(AccountInfo.AccountID)
  if (TopVP !== undefined) LoginController.setTopVPResponse(TopVP)
  if (owesCode) return 'one-time-code'
  return AccountInfo.AccountName === null ? 'display-name' : 'none'
}

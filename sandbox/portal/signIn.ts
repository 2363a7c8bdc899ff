import type { Account, Accounts } from '../accounts'
import type { Captchas } from '../captchas'
import { refuse } from '../refusal'
import { done } from '../replies'
import { nextLevel } from '../vip'

/** With these codes the client opens another step of the sign-in. */
const requireOtp = -3
const requireCaptcha = -4

interface Credentials {
  LoginType: number
  UserName?: string
  Password?: string
  AccessToken?: string
}

/** With login type 2 the client sends the token of another site. In the sandbox this token is "fb-" and a user name. */
export function checkCredentials(
  accounts: Accounts,
  { LoginType, UserName, Password, AccessToken }: Credentials,
): Account {
  if (LoginType === 2)
    return accounts.named(AccessToken?.replace(/^fb-/, '') ?? '') ?? refuse(-1, 'Đăng nhập Facebook thất bại')
  const account = accounts.named(UserName ?? '')
  if (!account || account.password !== Password) return refuse(-1, 'Tên đăng nhập hoặc mật khẩu không đúng')
  return account
}

/** A request without a captcha is accepted, because the client sends none when it signs in a remembered player. */
export function checkCaptcha(captchas: Captchas, input: { PrivateKey?: string; Captcha?: string }) {
  if (input.Captcha === undefined) return
  if (!captchas.use(input.PrivateKey ?? '', input.Captcha)) refuse(requireCaptcha, 'Mã captcha không chính xác')
}

/** The first step of a sign-in with a code. It returns no token. */
export function askForCode(account: Account) {
  return account.quietOtp ? accountReply(account) : refuse(requireOtp, 'Vui lòng nhập mã OTP')
}

export const accountReply = ({ info }: Account) => done({ AccountInfo: info, NextVIP: nextLevel(info.VP) })

/** Only some answers contain this field. */
export const topVP = ({ info }: Account) => ({ TopVP: String(info.VP) })

export const signedIn = (accounts: Accounts, account: Account, deviceId: string) => ({
  ...accountReply(account),
  Token: accounts.signIn(account, deviceId),
})

import type { Account, Accounts } from '../accounts'
import type { Captchas } from '../captchas'
import { refuse } from '../refusal'
import { done } from '../replies'
import { nextLevel } from '../vip'

/** Codes that make the client open another step. */
const requireOtp = -3
const requireCaptcha = -4

interface Credentials {
  LoginType: number
  UserName?: string
  Password?: string
  AccessToken?: string
}

/** Login type 2 brings the token of an outside sign-in: in the sandbox, "fb-" and a user name. */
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

/** Requests without a captcha pass: the client sends none when it signs a remembered player in. */
export function checkCaptcha(captchas: Captchas, input: { PrivateKey?: string; Captcha?: string }) {
  if (input.Captcha === undefined) return
  if (!captchas.use(input.PrivateKey ?? '', input.Captcha)) refuse(requireCaptcha, 'Mã xác nhận không chính xác')
}

/** The first of two steps gives no token. */
export function askForCode(account: Account) {
  return account.quietOtp ? accountReply(account) : refuse(requireOtp, 'Vui lòng nhập mã OTP')
}

export const accountReply = ({ info }: Account) => done({ AccountInfo: info, NextVIP: nextLevel(info.VP) })

/** Only some replies bring it. */
export const topVP = ({ info }: Account) => ({ TopVP: String(info.VP) })

export const signedIn = (accounts: Accounts, account: Account, deviceId: string) => ({
  ...accountReply(account),
  Token: accounts.signIn(account, deviceId),
})

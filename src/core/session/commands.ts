import type { AccountInfo, NextVIP } from '#core/account'
import type { OTPType } from '#core/config/otp'
import { portalGet, portalPost, restGet } from '#core/net/command'

/** Requests about the session that all areas of the code may use. */

export const GetAccountInfoCommand = portalGet<{ AccountInfo: AccountInfo; NextVIP: NextVIP | null; TopVP?: unknown }>(
  'api/Account/GetAccountInfo',
  { needs: 'AccountInfo' },
)

/** Succeeds also when the server has ended the session already: the player signs out here all the same. */
export const LogoutCommand = portalPost('api/Account/Logout', { endsSession: true })

type CodeRequest = { PhoneNumber: string; Type: OTPType } | { UserNameSafeNo: string; Type: OTPType }

/** Used by `requestCode`, which also shows the result to the player. */
export const GetOTPCommand = portalPost<CodeRequest, { Type?: number | string }>('api/Otp/GetOTP')

/** The captcha of the REST service. No screen uses it. */
export const GetCaptchaNewCommand = restGet('/api/v1/captcha')

import type { AccountInfo, NextVIP } from '#core/account'
import type { OTPType } from '#core/config/otp'
import { portalGet, portalPost, restGet } from '#core/net/command'

/** Requests about the session that all areas of the code may use. */

export const GetAccountInfoCommand = portalGet<{ AccountInfo: AccountInfo; NextVIP: NextVIP | null; TopVP?: unknown }>(
  'api/Account/GetAccountInfo',
)

export const LogoutCommand = portalPost('api/Account/Logout')

type CodeRequest = { PhoneNumber: string; Type: OTPType } | { UserNameSafeNo: string; Type: OTPType }

/** `requestCode` sends it and tells the player the outcome. */
export const GetOTPCommand = portalPost<CodeRequest, { Type?: number | string }>('api/Otp/GetOTP')

/** The REST service's own captcha, which no screen asks for. */
export const GetCaptchaNewCommand = restGet('/api/v1/captcha')

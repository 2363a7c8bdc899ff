import type { AccountInfo, NextVIP } from '#core/account'
import type { OTPType } from '#core/config/otp'
import { portalGet, portalPost } from '#core/net/command'

/** The requests about the session that every room may need. */

export const GetAccountInfoCommand = portalGet<{ AccountInfo: AccountInfo; NextVIP: NextVIP | null; TopVP?: unknown }>(
  'api/Account/GetAccountInfo',
)

export const LogoutCommand = portalPost('api/Account/Logout')

/** Asks for a one-time code; an empty number means the player's own. */
export const GetOTPCommand = portalPost<{ PhoneNumber: string; Type: OTPType }, { Type?: number | string }>(
  'api/Otp/GetOTP',
)

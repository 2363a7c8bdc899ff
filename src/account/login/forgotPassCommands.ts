import { Config } from '#core/config'
import type { OTPType } from '#core/config/otp'
import { portalPost, restPost } from '#core/net/command'

type NewPassword = {
  user_name: string
  phone: string
  password: string
  password_confirmation: string
  otp: string
  cid: string
  cp: string
}

/** Sets a new password with a code from the bot. */
export const ResetPasswordCommand = restPost<unknown, NewPassword>('/api/v1/verify/reset-pass')

interface Owner {
  UserName: string
  /** In the alternate edition this is the player's account in the code app. */
  PhoneNumber: string
}

const named = ({ UserName, PhoneNumber }: Owner) =>
  Config.isAlternateEdition() ? { UserName, UserNameSafeNo: PhoneNumber } : { UserName, PhoneNumber }

const getCode = portalPost<object>('api/Otp/GetOTPForgotPassword')

export const GetOTPForgotPasswordCommand = {
  execute: (owner: Owner, Type: OTPType) => getCode.execute({ ...named(owner), Type }),
}

interface ForgotPassword {
  Otp: string
  OtpType: OTPType
  Password: string
  PrivateKey: string
  Captcha: string
}

const forgotPassword = portalPost<object>('api/Account/ForgotPassword')

/** Sets a new password with a code from the portal. */
export const ForgotPasswordCommand = {
  execute: (owner: Owner, form: ForgotPassword) => forgotPassword.execute({ ...named(owner), ...form }),
}

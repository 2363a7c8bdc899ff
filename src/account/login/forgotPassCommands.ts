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

/** A new password for the owner of a code from the bot. */
export const ResetPasswordCommand = restPost<unknown, NewPassword>('/api/v1/verify/reset-pass')

interface Owner {
  UserName: string
  /** The alternate edition knows the owner by the account in the code app. */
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

/** The same for the owner of a code that the portal itself has sent. */
export const ForgotPasswordCommand = {
  execute: (owner: Owner, form: ForgotPassword) => forgotPassword.execute({ ...named(owner), ...form }),
}

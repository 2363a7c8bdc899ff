import type { SignIn } from '#core/account'
import { Config } from '#core/config'
import type { OTPType } from '#core/config/otp'
import { LoginController, LoginType } from '#core/controllers/LoginController'
import { type Answer, noAnswer } from '#core/net/answer'
import { portalPost } from '#core/net/command'
import { signInPost } from '#core/session/signIn'
import { thisDevice } from '#core/session/thisDevice'
import { device } from '#engine/device'
import { FacebookController } from './FacebookController'

/** The name and password of the first step. They are sent again together with the code. */
const credentials = () =>
  LoginController.getLoginType() === LoginType.Type2
    ? { LoginType: LoginType.Type2, AccessToken: FacebookController.getFBAccessToken() }
    : { LoginType: LoginType.Type1, UserName: LoginController.getUsername(), Password: LoginController.getPassword() }

const getLoginOtp = portalPost<object>('api/Otp/GetLoginOtp')

/** Requests the one-time code for a sign-in. */
export const GetLoginOTPCommand = {
  execute: (Type: OTPType) => getLoginOtp.execute({ ...credentials(), ...thisDevice(), Type }),
}

const loginV2 = signInPost<object>('api/Account/LoginV2')

/** The second step of a sign-in. */
export const LoginOTPCommand = {
  execute: (Otp: string, OtpType: OTPType) =>
    loginV2.execute({
      ...credentials(),
      ...thisDevice(),
      Country: device.storage.get('CountryCode'),
      Otp,
      OtpType,
    }),
}

interface Registration {
  UserName: string
  Password: string
  /** The display name. */
  NickName: string
  PrivateKey: string
  Captcha: string
  /** The agency that has sent the player. Missing when there is none. */
  RefAgency?: string
}

/** If only the answer was lost, another try would be refused because the name exists. */
const perhapsCreatedText =
  'Chưa nhận được trả lời từ máy chủ. Tài khoản có thể đã được tạo, vui lòng thử đăng nhập trước khi đăng ký lại!'

const createAccount = signInPost<object>('api/Account/CreateAccount')

export const RegisterCommand = {
  /** `IsLanding` is true when another page of this site has prepared the registration. */
  async execute(registration: Registration, IsLanding: boolean): Promise<Answer<SignIn>> {
    const origin = device.isNative ? {} : { IsLanding, ReferUrl: device.page.address }
    const order = { LoginType: LoginType.Type1, ...registration, ...thisDevice(), ...origin }
    const answer = await createAccount.execute(order)
    return !answer.ok && answer.code === noAnswer ? { ...answer, message: perhapsCreatedText } : answer
  },
}

const updateNickName = signInPost<{ AccountName: string }>('api/Account/UpdateNickName')
const updateInfo = signInPost<{ AccountName: string; NationCode: string }>('api/Account/UpdateInfo')

export const UpdateNicknameCommand = {
  execute: (AccountName: string, NationCode: string) =>
    Config.isAlternateEdition()
      ? updateInfo.execute({ AccountName, NationCode })
      : updateNickName.execute({ AccountName }),
}

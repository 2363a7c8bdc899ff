/*
 * Sends a name, a password and the data of this device to the portal and returns the answer;
 * storing the sign-in is left to the caller, as `enterSandbox` does with `receiveSignIn`.
 */
import type { SignIn } from '#core/account'
import { LoginController, LoginType } from '#core/controllers/LoginController'
import type { Answer } from '#core/net/answer'
import { signInPost } from './signIn'
import { thisDevice } from './thisDevice'

interface CaptchaAnswer {
  PrivateKey: string
  Captcha: string
}

interface LoginBody extends Partial<CaptchaAnswer> {
  LoginType: LoginType
  UserName: string
  Password: string
  DeviceId: string
  DeviceType: number
}

const login = signInPost<LoginBody>('api/Account/Login')

/** Signs in with name and password. A form also sends the answer to its captcha. */
export const LoginCommand = {
  execute(UserName: string, Password: string, captcha: Partial<CaptchaAnswer> = {}): Promise<Answer<SignIn>> {
    // Set before the request, so it stays set even when the portal refuses the sign-in.
    LoginController.setLoginType(LoginType.Type1)
    return login.execute({
      LoginType: LoginType.Type1,
      UserName,
      Password,
      ...thisDevice(),
      ...captcha,
    })
  },
}

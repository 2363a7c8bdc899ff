import type { SignIn } from '#core/account'
import { LoginController, LoginType } from '#core/controllers/LoginController'
import type { Answer } from '#core/net/answer'
import { signInPost } from '#core/session/signIn'
import { thisDevice } from '#core/session/thisDevice'
import { device } from '#engine/device'

const login = signInPost<object>('api/Account/Login')

/** Signs in with a Facebook token. */
export const LoginFacebookCommand = {
  execute(AccessToken: string, captcha: object): Promise<Answer<SignIn>> {
    LoginController.setLoginType(LoginType.Type2)
    return login.execute({ LoginType: LoginType.Type2, AccessToken, ...thisDevice(), ...captcha })
  },
}

/** The phone's Facebook account. Its token is kept, because the portal needs it again together with a one-time code. */
class Facebook {
  private userId = ''
  private accessToken = ''

  getFBUserId() {
    return this.userId
  }
  getFBAccessToken() {
    return this.accessToken
  }

  /** Null when the player has cancelled. On the web it is always null, because the browser leaves the page. */
  async loginFacebookMobile(captcha: object): Promise<Answer<SignIn> | null> {
    const session = device.facebook?.session() ?? (await device.facebook?.logIn(['public_profile']))
    if (!session) return null
    this.userId = session.userId
    this.accessToken = session.accessToken
    return LoginFacebookCommand.execute(session.accessToken, captcha)
  }

  logoutFacebookMobile() {
    device.facebook?.logOut()
  }
}

export const FacebookController = new Facebook()

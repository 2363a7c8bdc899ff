import type { SignIn } from '#core/account'
import { LoginController, LoginType } from '#core/controllers/LoginController'
import type { Answer } from '#core/net/answer'
import { portalPost } from '#core/net/command'
import { thisDevice } from '#core/session/thisDevice'
import { device } from '#engine/device'

const login = portalPost<object, SignIn>('api/Account/Login')

/** Sign-in with the token of a Facebook session. */
export const LoginFacebookCommand = {
  execute(AccessToken: string, captcha: object): Promise<Answer<SignIn>> {
    LoginController.setLoginType(LoginType.Type2)
    return login.execute({ LoginType: LoginType.Type2, AccessToken, ...thisDevice(), ...captcha })
  },
}

/** The Facebook account of this phone. Its token stays, since a one-time code goes to the portal together with it. */
class Facebook {
  private userId = ''
  private accessToken = ''

  getFBUserId() {
    return this.userId
  }
  getFBAccessToken() {
    return this.accessToken
  }

  /** None when the player gave up on the way; on the web, where the button leaves the page instead, always. */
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

import { LoginController } from '#core/controllers/LoginController'
import { useDevice } from '#engine/device'
import { LoginView } from './LoginView'

/** The popup on one of its panels, over the first. */
const panel = (show: () => void) => () => {
  const popup = new LoginView()
  show()
  return popup
}

/** A phone whose Facebook session belongs to the sandbox's player "fb01". */
function onPhone() {
  const session = { userId: '1', accessToken: 'fb-fb01' }
  useDevice({ isNative: true, facebook: { session: () => null, logIn: async () => session, logOut() {} } })
  return new LoginView()
}

export const scenes = {
  login: () => new LoginView(),
  'login-facebook': onPhone,
  'login-register': panel(() => LoginController.showRegister(true)),
  'login-forgotten': panel(() => LoginController.showForgotPass(true)),
  'login-code': panel(() => LoginController.showOTP(true)),
  'login-name': panel(() => LoginController.showNickname(true)),
}

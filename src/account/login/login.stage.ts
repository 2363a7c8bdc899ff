import { LoginController } from '#core/controllers/LoginController'
import { useDevice } from '#engine/device'
import { LoginView } from './LoginView'

/** Opens the popup with one of its panels. */
const panel = (show: () => void) => () => {
  const popup = new LoginView()
  show()
  return popup
}

/** Pretends to be a phone that is signed in to Facebook. In the sandbox it belongs to the player "fb01". */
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

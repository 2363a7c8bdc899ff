import { LoginController } from '#core/controllers/LoginController'

/** For buttons that only players can use. Guests are asked to sign in. */
export const signedIn = (run: () => void) => () => {
  if (LoginController.checkLogin()) run()
}

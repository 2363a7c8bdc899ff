import { LoginController } from '#core/controllers/LoginController'
import { PopupController } from '#core/popups/PopupController'
import { Windows } from '#core/windows/Windows'
import { atMost } from '#engine/wallclock'

/** Milliseconds. If the sign-in takes longer, the player can use the form. */
const patience = 5000

let attempt: Promise<unknown> | null = null

/** Call it when the client begins to sign in a remembered player by itself. */
export function noteSignIn(signIn: Promise<unknown>) {
  attempt = signIn
  void signIn.finally(() => {
    if (attempt === signIn) attempt = null
  })
}

/** Waits while the client signs in a remembered player by itself, but not longer than a player would wait. */
export const signInTried = () => atMost(patience, attempt)

/** Waits until the client no longer tries to sign in a remembered player. On a bad line that can take a minute. */
export const signInEnded = async () => void (await attempt)

async function run(open: () => void) {
  if (attempt && !LoginController.getLoginState()) {
    await PopupController.busyWhile(signInTried())
    // The player must do something first, such as entering a one-time code.
    if (Windows.get('login')) return
  }
  if (LoginController.checkLogin()) open()
}

/**
 * For buttons that only players can use. Guests are asked to sign in. If a remembered player presses one before the
 * client has signed him in, it opens a moment later.
 */
export const signedIn =
  <Values extends unknown[]>(open: (...values: Values) => void) =>
  (...values: Values) =>
    void run(() => open(...values))

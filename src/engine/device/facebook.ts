/** An open Facebook session of the phone. */
export interface FacebookSession {
  userId: string
  accessToken: string
}

/** The phone's own sign-in with Facebook; only native builds have one. */
export interface FacebookLogin {
  /** The session that is open already, if any. */
  session(): FacebookSession | null
  /** Asks the player. None when the player refuses or Facebook does. */
  logIn(permissions: readonly string[]): Promise<FacebookSession | null>
  logOut(): void
}

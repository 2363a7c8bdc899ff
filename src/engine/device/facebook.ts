/** A Facebook sign-in on this phone. */
export interface FacebookSession {
  userId: string
  accessToken: string
}

/** Facebook's own sign-in on the phone. Only native builds have it. */
export interface FacebookLogin {
  /** The present sign-in, or null. */
  session(): FacebookSession | null
  /** Asks the player to sign in. Null when he or Facebook refuses. */
  logIn(permissions: readonly string[]): Promise<FacebookSession | null>
  logOut(): void
}

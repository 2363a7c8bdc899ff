/** The position service of the phone's system. */
export interface NativeLocation {
  /** Whether the app may read the position. iOS returns a number for its state, Android true or false. */
  permission(): number | boolean
  latitude(): number
  longitude(): number
  /** Opens the phone's settings, where the player can allow it. */
  openSettings(): void
  /** Starts the service. Only Android needs it. */
  wake?(): void
}

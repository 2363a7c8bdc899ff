/** The position service of a phone's own system. */
export interface NativeLocation {
  /** Whether the app may know the position: iOS answers with a state of its own, Android with yes or no. */
  permission(): number | boolean
  latitude(): number
  longitude(): number
  /** Opens the page of the system where the player allows the position. */
  openSettings(): void
  /** Wakes the service; nothing comes back. Android only. */
  wake?(): void
}

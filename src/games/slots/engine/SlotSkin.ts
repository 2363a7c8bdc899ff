import type { SlotPictures } from './pictures'

/** What a theme brings to the engine, besides its record in `theme.ts`. */
export interface SlotSkin {
  readonly title: string
  /** Loaded before the game opens, and freed when it has closed. */
  readonly sheets: readonly string[]
  readonly pictures: SlotPictures
  /** Of the scene in the first, the second and all dearer rooms, where they differ. */
  readonly roomLights?: readonly [string, string, string]
  /** The colour of the light behind the figure beside the reels. */
  readonly light: string
  /** Its name, what is called out when it begins, and what the rules say of it after "mở". */
  readonly bonus: { readonly title: string; readonly found: string; readonly rule: string }
}

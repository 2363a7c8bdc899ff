import type { GamePopup, PopupMakers } from '#core/windows/PopupHost'
import type { Child } from '#engine/node'
import type { SlotPictures } from './pictures'
import type { SlotGame, SlotPopup } from './SlotGame'
import type { SpinParts, SpinView } from './SpinView'

/** What a theme brings to the engine, besides its record in `theme.ts`. */
export interface SlotSkin {
  title: string
  /** Loaded before the game opens, and freed when it has closed. */
  sheets: readonly string[]
  pictures: SlotPictures
  /** Beside the reels: at most 300 wide and 240 high. */
  aside(game: SlotGame): Child
  spinView(game: SlotGame, parts: SpinParts): SpinView
  /** A game without its bonus window would wait for it for ever. */
  popups(game: SlotGame): PopupMakers<GamePopup | SlotPopup> & Required<PopupMakers<'help' | 'bonusGame'>>
}

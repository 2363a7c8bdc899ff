import type { GamePopup, PopupMakers } from '#core/windows/PopupHost'
import type { DiceController, DicePopup } from './TaiXiuController'

/** What can be opened over a table. */
export const popupMakers = (_controller: DiceController): PopupMakers<GamePopup | DicePopup> => ({})

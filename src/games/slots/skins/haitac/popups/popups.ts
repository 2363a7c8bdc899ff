import { picturesOf } from '../../../engine/pictures'
import { usualPopups } from '../../../engine/popups/usualPopups'
import type { SlotGame } from '../../../engine/SlotGame'
import { wodFreeSpinHelpView, wodHelpView } from './help'

const pictures = picturesOf('haitac')

export const haitacPopups = (game: SlotGame) => ({
  ...usualPopups(game, pictures),
  help: () => wodHelpView(pictures),
  helpMiniGame: wodFreeSpinHelpView,
})

/*
 * Makes the popups of a game in this skin.
 */
import { X2GameView } from '../../../engine/doubleUp/X2GameView'
import { picturesOf } from '../../../engine/pictures'
import { usualPopups } from '../../../engine/popups/usualPopups'
import type { SlotGame } from '../../../engine/SlotGame'
import { haitacBonusGame } from '../bonus/bonusGame'
import { WODFreeSpinHelpView, WODHelpView } from './WODHelpView'

const pictures = picturesOf('haitac')

/**
 * The usual popups come first, so an entry below with the same name replaces its usual one. Each
 * entry is a function, and its view is built when it is called.
 */
export const haitacPopups = (game: SlotGame) => ({
  ...usualPopups(game, pictures),
  help: () => new WODHelpView(pictures, game.theme),
  helpMiniGame: () => new WODFreeSpinHelpView(),
  x2Game: () => new X2GameView(game, pictures),
  bonusGame: () => haitacBonusGame(game),
})

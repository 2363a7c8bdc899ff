/*
 * Puts the four panels of the bonus game into one view, two of them with chests and doors of this
 * skin.
 */
import { BonusGameResultView } from '../../../engine/bonus/BonusGameResultView'
import { BonusGameView } from '../../../engine/bonus/BonusGameView'
import type { SlotGame } from '../../../engine/SlotGame'
import { WODBonusGameMultiView } from './WODBonusGameMultiView'
import { WODBonusGamePickView } from './WODBonusGamePickView'
import { WODBonusGameStartView } from './WODBonusGameStartView'

export const haitacBonusGame = (game: SlotGame) =>
  new BonusGameView(game, {
    title: 'KHO BÁU',
    // A function makes the panels, because each needs the frame that is still being built here.
    panels: frame => ({
      START: new WODBonusGameStartView(frame),
      PICK: new WODBonusGamePickView(frame),
      MULTI: new WODBonusGameMultiView(frame),
      RESULT: new BonusGameResultView(frame),
    }),
  })

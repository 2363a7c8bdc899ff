import { grid, row } from '#engine/layout'
import { BonusGameMultiView } from '../../../engine/bonus/BonusGameMultiView'
import { BonusGamePickView } from '../../../engine/bonus/BonusGamePickView'
import { BonusGameResultView } from '../../../engine/bonus/BonusGameResultView'
import { BonusGameView } from '../../../engine/bonus/BonusGameView'
import type { SlotGame } from '../../../engine/SlotGame'
import { Chest } from './chest'
import { CaveDoor } from './door'
import { WODBonusGameStartView } from './WODBonusGameStartView'

const count = (length: number) => Array.from({ length }, (_, i) => i + 1)

/** Chests to open until one is empty, then doors that multiply what was in them. */
export const haitacBonusGame = (game: SlotGame) =>
  new BonusGameView(game, 'KHO BÁU', frame => {
    const chests = count(12).map(place => new Chest(place))
    const doors = count(5).map(place => new CaveDoor(place))
    return {
      START: new WODBonusGameStartView(frame),
      PICK: new BonusGamePickView(frame, chests, grid({ columns: 6, gap: 6 }, chests)),
      MULTI: new BonusGameMultiView(frame, doors, row({ gap: 36 }, doors)),
      RESULT: new BonusGameResultView(frame),
    }
  })

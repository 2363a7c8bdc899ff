import { grid } from '#engine/layout'
import { BonusGamePickView } from '../../../engine/bonus/BonusGamePickView'
import type { BonusGameView } from '../../../engine/bonus/BonusGameView'
import { Chest } from './Chest'

const count = 12

/** Chests to open, until one is empty. */
export class WODBonusGamePickView extends BonusGamePickView {
  constructor(frame: BonusGameView) {
    const chests = Array.from({ length: count }, (_, i) => new Chest(i + 1))
    super(frame, chests, grid({ columns: 6, gap: 6 }, chests))
  }
}

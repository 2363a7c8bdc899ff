import { row } from '#engine/layout'
import { BonusGameMultiView } from '../../../engine/bonus/BonusGameMultiView'
import type { BonusGameView } from '../../../engine/bonus/BonusGameView'
import { CaveDoor } from './CaveDoor'

const count = 5

/** Doors, each of which multiplies what was in the chests. */
export class WODBonusGameMultiView extends BonusGameMultiView {
  constructor(frame: BonusGameView) {
    const doors = Array.from({ length: count }, (_, i) => new CaveDoor(i + 1))
    super(frame, doors, row({ gap: 36 }, doors))
  }
}

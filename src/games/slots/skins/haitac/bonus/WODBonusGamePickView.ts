/*
 * Builds the cave with its shelves and chests, and hands the same chests to the base view as its
 * list and as part of the picture.
 */
import { grid } from '#engine/layout'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import { BonusGamePickView } from '../../../engine/bonus/BonusGamePickView'
import type { BonusGameView } from '../../../engine/bonus/BonusGameView'
import { Chest } from './Chest'
import { cave } from './cave'

const count = 12

/** Chests to open, until one is empty. */
export class WODBonusGamePickView extends BonusGamePickView {
  constructor(frame: BonusGameView) {
    const chests = Array.from({ length: count }, (_, i) => new Chest(i + 1))
    // Twelve chests in six columns make two rows, one for each shelf.
    const shelves = [36, -194].map(y => picture('haitac-shelf', { width: 1128, height: 58, y }))
    super(frame, chests, new Node({ children: [cave(), ...shelves, grid({ columns: 6, gap: 6 }, chests)] }))
  }
}

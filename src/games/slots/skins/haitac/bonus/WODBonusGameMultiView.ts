/*
 * Builds the cave with a row of doors numbered from 1. The same door objects go to the base view
 * twice, as its list and inside the node that shows them.
 */
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { BonusGameMultiView } from '../../../engine/bonus/BonusGameMultiView'
import type { BonusGameView } from '../../../engine/bonus/BonusGameView'
import { CaveDoor } from './CaveDoor'
import { cave } from './cave'

const count = 5

/** Doors, each of which multiplies what was in the chests. */
export class WODBonusGameMultiView extends BonusGameMultiView {
  constructor(frame: BonusGameView) {
    const doors = Array.from({ length: count }, (_, i) => new CaveDoor(i + 1))
    super(frame, doors, new Node({ children: [cave(), row({ gap: 36 }, doors)] }))
  }
}

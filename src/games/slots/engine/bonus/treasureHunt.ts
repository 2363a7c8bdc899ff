import { grid, row } from '#engine/layout'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import type { SlotGame } from '../SlotGame'
import type { SlotSkin } from '../SlotSkin'
import { BonusGameMultiView } from './BonusGameMultiView'
import { BonusGamePickView } from './BonusGamePickView'
import { BonusGameResultView } from './BonusGameResultView'
import { BonusGameView } from './BonusGameView'
import { boardSize } from './bonusLayout'
import { Chest } from './Chest'
import { TreasureDoor } from './TreasureDoor'
import { TreasureFoundView } from './TreasureFoundView'

const count = { chests: 12, doors: 5 }

/** Chests to open until one is empty, and then doors, each of which multiplies what was in the chests. */
export function treasureHunt(game: SlotGame, skin: SlotSkin) {
  const ground = () => picture(skin.pictures.bonus, boardSize)
  const chests = Array.from({ length: count.chests }, (_, i) => new Chest(i + 1))
  const shelves = [36, -194].map(y => picture('slot-shelf', { width: 1128, height: 58, y }))
  const chestBoard = new Node({ children: [ground(), ...shelves, grid({ columns: 6, gap: 6 }, chests)] })
  const doors = Array.from({ length: count.doors }, (_, i) => new TreasureDoor(i + 1))
  const doorBoard = new Node({ children: [ground(), row({ gap: 36 }, doors)] })
  return new BonusGameView(game, {
    title: skin.bonus.title,
    panels: frame => ({
      START: new TreasureFoundView(frame, skin),
      PICK: new BonusGamePickView(frame, chests, chestBoard),
      MULTI: new BonusGameMultiView(frame, doors, doorBoard),
      RESULT: new BonusGameResultView(frame),
    }),
  })
}

/*
 * Puts together the panels of a bonus game and hands them to the view that runs it. The kind in
 * the game's theme decides the middle part: `chests` gets the boards of `sealHunt`, the other
 * kinds get shelves of chests from `chestHunt`. Both return panels keyed by state, so they can be
 * spread between START and RESULT.
 */
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import type { SlotGame } from '../SlotGame'
import type { SlotSkin } from '../SlotSkin'
import type { BonusKind } from '../theme'
import { BonusGameMultiView } from './BonusGameMultiView'
import { BonusGamePickView } from './BonusGamePickView'
import { BonusGameResultView } from './BonusGameResultView'
import { BonusGameView } from './BonusGameView'
import { boardSize } from './bonusLayout'
import { Chest } from './Chest'
import { bonusRules } from './course'
import { sealHunt } from './sealHunt'
import { TreasureDoor } from './TreasureDoor'
import { TreasureFoundView } from './TreasureFoundView'

const doorCount = 5
/** If there are more chests in a row, they are smaller. */
const usualColumns = 6
/**
 * Equal to the distance between the two shelf pictures, 36 - (-194) = 230, so both rows stand
 * alike on their shelves.
 */
const shelfHeight = 230

/** The boards of a bonus game with chests on two shelves. In some games a second board with doors follows. */
function chestHunt(frame: BonusGameView, kind: BonusKind, { pictures, bonus }: SlotSkin) {
  const rules = bonusRules[kind]
  const columns = rules.places / 2
  // 12 places give 6 columns and scale 1; 14 places give 7 columns and scale 6/7, which keeps the
  // row about as wide.
  const scale = usualColumns / columns
  const ground = () => picture(pictures.bonus, boardSize)
  const cardAt = bonus.cardAt ?? (place => new Chest(place))
  const chests = Array.from({ length: rules.places }, (_, i) => cardAt(i + 1))
  const shelves = [36, -194].map(y => picture('slot-shelf', { width: 1128, height: 58, y }))
  // The last term lowers smaller chests so that they still stand on the shelf. At scale 1 the rows
  // are at 115 and -115; at 6/7 both are 6 lower, at 109 and -121.
  const standing = [0, 1].map(shelf =>
    row(
      { gap: 6, scale, y: shelfHeight * (0.5 - shelf) - 42 * (1 - scale) },
      chests.slice(shelf * columns, (shelf + 1) * columns),
    ),
  )
  const chestBoard = new Node({ children: [ground(), ...shelves, ...standing] })
  const doors = Array.from({ length: doorCount }, (_, i) => new TreasureDoor(i + 1))
  const doorBoard = new Node({ children: [ground(), row({ gap: 36 }, doors)] })
  // Spreading `false` adds nothing, so without doors there is no MULTI key at all.
  return {
    PICK: new BonusGamePickView(frame, chests, chestBoard),
    ...(rules.hasDoors && { MULTI: new BonusGameMultiView(frame, doors, doorBoard) }),
  }
}

/** The bonus game of a slot. */
export function treasureHunt(game: SlotGame, skin: SlotSkin) {
  const { bonus: kind } = game.theme
  return new BonusGameView(game, {
    title: skin.bonus.title,
    // A function, because each panel needs the view that is being made here.
    panels: frame => ({
      START: new TreasureFoundView(frame, skin),
      ...(kind === 'chests' ? sealHunt(frame, skin) : chestHunt(frame, kind, skin)),
      RESULT: new BonusGameResultView(frame),
    }),
  })
}

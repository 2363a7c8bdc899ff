/*
 * Builds the seals, lays them out on a board and returns the two panels under the names of their
 * states, ready to be spread into the panels of the window. The second panel receives the first
 * one as well as the frame, so `picks` has to be made first.
 */
import { grid } from '#engine/layout'
import { Node } from '#engine/node'
import { picture } from '#engine/widgets/picture'
import type { SlotSkin } from '../SlotSkin'
import { BonusGameLuckyBoardView } from './BonusGameLuckyBoardView'
import { BonusGamePickView } from './BonusGamePickView'
import type { BonusGameView } from './BonusGameView'
import { boardSize } from './bonusLayout'
import { bonusRules } from './course'
import { Seal } from './Seal'

const { places } = bonusRules.chests

/** The two boards of a bonus game with seals. Some seals lead to the second board, which has chests. */
export function sealHunt(frame: BonusGameView, { pictures, bonus }: SlotSkin) {
  // Places count from 1. A skin can supply its own cards; otherwise they are seals.
  const cardAt = bonus.cardAt ?? (place => new Seal(place, pictures))
  const seals = Array.from({ length: places }, (_, i) => cardAt(i + 1))
  const board = new Node({
    children: [picture(pictures.bonus, boardSize), grid({ columns: places / 2, gap: 8 }, seals)],
  })
  const picks = new BonusGamePickView(frame, seals, board)
  return { PICK: picks, LUCKY: new BonusGameLuckyBoardView(frame, picks, pictures) }
}

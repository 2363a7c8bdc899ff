/*
 * Joins the rules, the game and its window; the window exists before `connected` opens the
 * connection, so no event precedes it.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { connected } from '../kit/connected'
import { openGame } from '../kit/openGame'
import { MiniPokerView } from './MiniPokerView'
import { miniPoker } from './rules'

export const load = sheetLoader(['minigames', 'cards', 'table'])

export function create() {
  const { game, connection } = openGame(miniPoker)
  return connected(new MiniPokerView(game), connection)
}

/*
 * Names the picture sheets to load and, on `create`, joins a newly opened game's view to its
 * connection.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { connected } from '../kit/connected'
import { CaoThapView } from './CaoThapView'
import { openCaoThap } from './openCaoThap'

export const load = sheetLoader(['minigames', 'cards', 'table'])

export function create() {
  const { game, connection } = openCaoThap()
  return connected(new CaoThapView(game), connection)
}

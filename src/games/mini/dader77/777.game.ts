/*
 * Names the picture sheets to load and, on `create`, opens a game by the `dader77` rules and joins
 * its view to the connection.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { connected } from '../kit/connected'
import { openGame } from '../kit/openGame'
import { Dader77View } from './Dader77View'
import { dader77 } from './rules'

export const load = sheetLoader(['minigames', 'table'])

export function create() {
  const { game, connection } = openGame(dader77)
  return connected(new Dader77View(game), connection)
}

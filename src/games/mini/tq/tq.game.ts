/*
 * Opens a game with the rules in `tq`. The race is created first because the handler of X_BOOM
 * passes multiplier and total to it, and the view gets the same race.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { MethodHubOnName } from '#core/net/methods'
import { connected } from '../kit/connected'
import { openGame } from '../kit/openGame'
import { BombRace } from './BombRace'
import { tq } from './rules'
import { TQView } from './TQView'

export const load = sheetLoader(['minigames', 'table'])

export function create() {
  const race = new BombRace()
  const { game, connection } = openGame(tq, {
    [MethodHubOnName.X_BOOM]: (_: unknown, multiplier: number, total: number) =>
      race.updateBoomInfo({ multiplier, total }),
  })
  return connected(new TQView(game, race), connection)
}

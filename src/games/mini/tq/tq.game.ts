import { sheetLoader } from '#core/kit/play/sheetLoader'
import { MethodHubOnName } from '#core/net/methods'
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
  const view = new TQView(game, race)
  view.node.attach(connection)
  connection.open()
  return view
}

import { sheetLoader } from '#core/kit/play/sheetLoader'
import { openGame } from '../kit/openGame'
import { tq } from './rules'
import { TQView } from './TQView'

export const load = sheetLoader(['minigames', 'table'])

export function create() {
  const { game, connection: line } = openGame(tq)
  const view = new TQView(game)
  view.node.attach(line)
  line.open()
  return view
}

import { sheetLoader } from '#core/kit/play/sheetLoader'
import { openGame } from '../kit/openGame'
import { Dader77View } from './Dader77View'
import { dader77 } from './rules'

export const load = sheetLoader(['minigames', 'table'])

export function create() {
  const { game, connection: line } = openGame(dader77)
  const view = new Dader77View(game)
  view.node.attach(line)
  line.open()
  return view
}

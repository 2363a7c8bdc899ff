import { sheetLoader } from '#core/kit/play/sheetLoader'
import { openGame } from '../kit/openGame'
import { MiniPokerView } from './MiniPokerView'
import { miniPoker } from './rules'

export const load = sheetLoader(['minigames', 'cards', 'table'])

export function create() {
  const { game, connection: line } = openGame(miniPoker)
  const view = new MiniPokerView(game)
  view.node.attach(line)
  line.open()
  return view
}

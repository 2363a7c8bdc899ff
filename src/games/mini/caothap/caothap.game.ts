import { sheetLoader } from '#core/kit/play/sheetLoader'
import { CaoThapView } from './CaoThapView'
import { openCaoThap } from './openCaoThap'

export const load = sheetLoader(['minigames', 'cards', 'table'])

export function create() {
  const { game, connection: line } = openCaoThap()
  const view = new CaoThapView(game)
  view.node.attach(line)
  line.open()
  return view
}

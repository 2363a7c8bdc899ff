import { NetConfig } from '#core/config/net'
import { GameView } from './GameView'
import { backgroundLoaders } from './modules'

/** Until then the line belongs to the lobby's own first requests. */
const delay = 0.5

/** The lobby with what runs behind it, which is fetched when the lobby stands, so that nobody waits for it. */
export function lobbyScene() {
  const view = new GameView()
  const start = async (load: (typeof backgroundLoaders)[number]) => {
    try {
      const { create } = await load()
      if (view.alive) view.node.add(create())
    } catch {
      view.after(NetConfig.RECONNECT_TIME, () => start(load))
    }
  }
  for (const load of backgroundLoaders) view.after(delay, () => start(load))
  return view
}

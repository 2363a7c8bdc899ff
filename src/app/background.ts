import { NetConfig } from '#core/config/net'
import { GameView } from './GameView'
import { backgroundLoaders } from './modules'

/** Seconds. The first requests of the lobby are more important. */
const delay = 0.5

/** The lobby, together with what runs behind it. That part is loaded when the lobby can already be used. */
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

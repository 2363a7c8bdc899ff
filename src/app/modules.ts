import type { AccountTabLoader } from '#core/windows/AccountTabs'
import { ScriptError } from '#core/windows/fetchModule'
import type { GameLoader } from '#core/windows/GameModules'
import type { WindowLoader } from '#core/windows/Windows'
import { reachPage } from '#engine/device/http'
import type { Node } from '#engine/node'

/**
 * When an import fails once, the browser repeats the failure until the page is reloaded. So no import starts without a
 * connection to the server. If a script is still missing, for example after an update of the client, the player is
 * asked to reload the page.
 */
function lasting<Module>(load: () => Promise<Module>) {
  let loaded = false
  return async () => {
    if (!loaded) await reachPage()
    try {
      const module = await load()
      loaded = true
      return module
    } catch (cause) {
      throw new ScriptError('Gone', { cause })
    }
  }
}

/** For example, "../payments/shop/gift-code.popup.ts" becomes the window "gift-code". */
const byName = <Module>(files: Record<string, () => Promise<Module>>) =>
  Object.fromEntries(
    Object.entries(files).map(([path, load]) => [path.split('/').at(-1)!.split('.')[0]!, lasting(load)]),
  )

/** All windows and games, by the names of their files. Each is loaded when it is first opened. */
export const windowLoaders = byName(import.meta.glob<Awaited<ReturnType<WindowLoader>>>('../**/*.popup.ts'))
export const gameLoaders = byName(import.meta.glob<Awaited<ReturnType<GameLoader>>>('../games/**/*.game.ts'))
export const accountTabLoaders = byName(
  import.meta.glob<Awaited<ReturnType<AccountTabLoader>>>('../**/*.account-tab.ts'),
)

/**
 * What a file `<name>.background.ts` exports. It runs behind the lobby, such as a dice table whose countdown the lobby
 * shows.
 */
interface BackgroundModule {
  create(): Node
}

export const backgroundLoaders = Object.values(import.meta.glob<BackgroundModule>('../games/**/*.background.ts'))

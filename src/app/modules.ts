import type { AccountTabLoader } from '#core/windows/AccountTabs'
import { ScriptError } from '#core/windows/fetchModule'
import type { GameLoader } from '#core/windows/GameModules'
import type { WindowLoader } from '#core/windows/Windows'
import { reachPage } from '#engine/device/http'
import type { Node } from '#engine/node'

/**
 * Browsers remember a failed import until the page is loaded anew. So none is begun without a connection, and when a script
 * is gone all the same, as after an update of the client, the player is offered to load the page.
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

/** "../payments/shop/gift-code.popup.ts" is the window "gift-code". */
const byName = <Module>(files: Record<string, () => Promise<Module>>) =>
  Object.fromEntries(
    Object.entries(files).map(([path, load]) => [path.split('/').at(-1)!.split('.')[0]!, lasting(load)]),
  )

/** Windows and games register by the name of their file; each is fetched at its first opening. */
export const windowLoaders = byName(import.meta.glob<Awaited<ReturnType<WindowLoader>>>('../**/*.popup.ts'))
export const gameLoaders = byName(import.meta.glob<Awaited<ReturnType<GameLoader>>>('../games/**/*.game.ts'))
export const accountTabLoaders = byName(
  import.meta.glob<Awaited<ReturnType<AccountTabLoader>>>('../**/*.account-tab.ts'),
)

/** What a file named `<name>.background.ts` exports: what runs behind the lobby, such as a table whose session it shows. */
interface BackgroundModule {
  create(): Node
}

export const backgroundLoaders = Object.values(import.meta.glob<BackgroundModule>('../games/**/*.background.ts'))

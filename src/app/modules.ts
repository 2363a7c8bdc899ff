import type { AccountTabLoader } from '#core/windows/AccountTabs'
import type { GameLoader } from '#core/windows/GameModules'
import type { WindowLoader } from '#core/windows/Windows'
import type { Node } from '#engine/node'

/** "../payments/shop/gift-code.popup.ts" is the window "gift-code". */
const byName = <Loader>(files: Record<string, Loader>) =>
  Object.fromEntries(Object.entries(files).map(([path, loader]) => [path.split('/').at(-1)!.split('.')[0]!, loader]))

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

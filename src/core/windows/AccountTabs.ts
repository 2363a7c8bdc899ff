import type { AccountTab } from '#core/config/tabs'
import { pageSize } from '#core/kit/tabbedWindow'
import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { fetchModule } from './fetchModule'

/** Width and height of a page in the account popup. */
export const accountPageSize = pageSize

/**
 * What a file `<tab>.account-tab.ts` exports. For example, "vip.account-tab.ts" is the page of `AccountTab.VIP`. A page
 * is created when it is first opened, hidden while another one is open, and destroyed with the popup.
 */
export interface AccountTabModule {
  /** Loads what the page needs before it is created, such as its pictures. */
  load?(): Promise<unknown>
  create(): Node | Component
}

export type AccountTabLoader = () => Promise<AccountTabModule>

/** Pages of the account popup. Other areas of the code add them. */
class Pages {
  private readonly loaders = new Map<string, AccountTabLoader>()

  provide(loaders: Readonly<Record<string, AccountTabLoader>>) {
    for (const [name, loader] of Object.entries(loaders)) this.loaders.set(name, loader)
  }

  /** Null when there is no such page. */
  get(tab: AccountTab): AccountTabLoader | null {
    const loader = this.loaders.get(tab.toLowerCase())
    return loader ? () => fetchModule(loader) : null
  }
}

export const AccountTabs = new Pages()

import { urlOf } from './urls'

/**
 * The web page that the client runs in. In a native app the address and the host are null, and the methods do nothing.
 */
export interface Page {
  readonly address: string | null
  readonly hostName: string | null
  /** Changes the shown address without loading it. The old address is removed from the history. */
  replaceEntry(address: string): void
  /** Loads another page in place of this one. Returns false when it is no web address. */
  replace(address: string): boolean
  reload(): void
}

const schemeOf = (address: string) => urlOf(address)?.protocol.slice(0, -1) ?? ''

const isWeb = (address: string) => ['https', 'http'].includes(schemeOf(address))

/**
 * Opens an address outside the client: a web page in a new window that cannot control this one, or a link to an app, if
 * its scheme is in the list. Addresses come from servers, so all other schemes are refused. Returns false when it was
 * refused or a pop-up blocker stopped it.
 */
export function openUrl(address: string, schemes: readonly string[] = []): boolean {
  if (schemes.includes(schemeOf(address))) {
    location.assign(address)
    return true
  }
  if (!isWeb(address)) return false
  const opened = window.open('', '_blank')
  if (!opened) return false
  opened.opener = null
  opened.location.replace(address)
  return true
}

export const browserPage: Page = {
  get address() {
    return globalThis.location?.href ?? null
  },
  get hostName() {
    return globalThis.location?.hostname ?? null
  },
  replaceEntry(address) {
    history.replaceState(history.state, '', address)
  },
  replace(address) {
    if (!isWeb(address)) return false
    location.replace(address)
    return true
  },
  reload() {
    location.reload()
  },
}

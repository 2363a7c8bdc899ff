/** The web page that the client runs in. A native app has none: address and host are none, and the rest does nothing. */
export interface Page {
  readonly address: string | null
  readonly hostName: string | null
  /** Shows another address without loading it; the old one leaves the history. */
  replaceEntry(address: string): void
  /** Loads another page in place of this one. False when the address is not one of the web. */
  replace(address: string): boolean
  reload(): void
}

function schemeOf(address: string): string {
  try {
    return new URL(address).protocol.slice(0, -1)
  } catch {
    return ''
  }
}

const isWeb = (address: string) => ['https', 'http'].includes(schemeOf(address))

/**
 * Opens an address outside the client: a web page in a window that cannot reach back, a link of the given schemes in
 * its app. Addresses come from servers, so any other scheme is refused. False then, and when a pop-up blocker steps in.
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

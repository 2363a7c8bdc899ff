import { device } from '#engine/device'

/** A parameter of the page's address. Null when it is missing or cannot be read, empty when it has no value. */
export function getParameterByName(name: string, address = device.page.address): string | null {
  const literal = name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
  const found = new RegExp(`[?&]${literal}(?:=([^&#]*)|&|#|$)`).exec(address ?? '')
  if (!found) return null
  try {
    return decodeURIComponent((found[1] ?? '').replaceAll('+', ' '))
  } catch {
    return null
  }
}

/** Null in a native app. */
export const getHref = (): string | null => device.page.address
export const getHostName = (): string | null => device.page.hostName

/**
 * Opens an address in the window with this name, or returns the window if it is open already. Only for our own pages,
 * because such a page can control this one.
 */
export function openOnce(address: string, name: string): Window | null {
  const opened = window.open('', name)
  if (opened?.location.href === 'about:blank') opened.location.href = address
  return opened
}

export function deleteAllCookies() {
  for (const cookie of document.cookie.split('; ')) {
    const [name] = cookie.split('=')
    // biome-ignore lint/suspicious/noDocumentCookie: the cookie store is missing in several browsers
    document.cookie = `${name}=;expires=Thu, 01 Jan 1970 00:00:00 GMT`
  }
}

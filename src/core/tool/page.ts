import { device } from '#engine/device'

/** A parameter of the query: none when it is absent or cannot be decoded, empty when it has no value. */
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

/** None in a native app. */
export const getHref = (): string | null => device.page.address
export const getHostName = (): string | null => device.page.hostName

/** The window of this name, sent to the address while it is still blank. For pages of our own: they can reach back. */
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

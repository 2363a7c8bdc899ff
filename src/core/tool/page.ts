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

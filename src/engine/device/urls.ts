/** Null when it is no address. Phones with older systems have no `URL.canParse`. */
export function urlOf(address: string, base?: string | null): URL | null {
  try {
    return new URL(address, base ?? undefined)
  } catch {
    return null
  }
}

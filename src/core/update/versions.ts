const numbers = (version: string) => version.split('.').map(part => Number.parseInt(part, 10) || 0)

/**
 * The result is below 0 when the remote version is newer. "1.9" is older than "1.10", and "1.0" is older than "1.0.0".
 */
export function versionCompareHandle(local: string, remote: string): number {
  const [own, other] = [numbers(local), numbers(remote)]
  const differing = own.findIndex((part, k) => part !== (other[k] ?? 0))
  if (differing >= 0) return own[differing]! - (other[differing] ?? 0)
  return other.length > own.length ? -1 : 0
}

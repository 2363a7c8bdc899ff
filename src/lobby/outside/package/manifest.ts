import { Config } from '#core/config'
import { device } from '#engine/device'
import { urlOf } from '#engine/device/urls'

interface Versions {
  /** Empty when the bundle is not offered there. */
  web?: string
  native?: string
  /** The hashes of the scripts, written as in the HTML attribute `integrity`. */
  digest?: { web?: string; native?: string }
}

/** Contains the host of the packages and the version of each bundle. */
export type Manifest = { readonly host?: string } & Readonly<Record<string, Versions | string | undefined>>

export interface BundleInfo {
  url: string
  version: string
  digest?: string
}

export function bundleInfo(manifest: Manifest | null, name: string): BundleInfo | null {
  const platform = device.isNative ? 'native' : 'web'
  const versions = name && manifest?.host ? manifest[name] : undefined
  if (typeof versions !== 'object' || !versions[platform]) return null
  return {
    url: `${manifest!.host}/${platform}/${name}`,
    version: versions[platform],
    digest: versions.digest?.[platform],
  }
}

/**
 * The code of a package runs together with our own. So it may only come from our own origin, or by https from a host
 * that the settings allow.
 */
export function isTrusted(address: string): boolean {
  const page = device.page.address
  const url = urlOf(address, page)
  if (!url) return false
  if (page && url.origin === new URL(page).origin) return true
  return url.protocol === 'https:' && Config.packageHosts().includes(url.host)
}

import { Config } from '#core/config'
import { device } from '#engine/device'

interface Versions {
  /** Left empty where a bundle is not offered. */
  web?: string
  native?: string
  /** Digests of the bundles' scripts, in the form of the attribute `integrity`. */
  digest?: { web?: string; native?: string }
}

/** Names the host of the outside packages and the version of each bundle there. */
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

/** Code of an outside package runs beside our own, so it comes from our page's origin or, over https, from a host that the deployment names. */
export function isTrusted(address: string): boolean {
  const page = device.page.address
  if (!URL.canParse(address, page ?? undefined)) return false
  const { origin, protocol, host } = new URL(address, page ?? undefined)
  if (page && origin === new URL(page).origin) return true
  return protocol === 'https:' && Config.packageHosts().includes(host)
}

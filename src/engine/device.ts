import { type Browser, browserOf, systemVersionOf } from './device/agent'
import type { AppFiles } from './device/appFiles'
import { copyText } from './device/clipboard'
import { browserCredentials, type CredentialStore } from './device/credentials'
import type { FacebookLogin } from './device/facebook'
import type { NativeLocation } from './device/nativeLocation'
import { browserPage, openUrl, type Page } from './device/page'
import { locate, type Position, type PositionFailure } from './device/position'
import type { PushMessages } from './device/push'
import { browserStorage, type KeyValueStore } from './device/storage'
import { keepScreenOn, onForeground, type SystemName, systemOf } from './device/system'
import type { Cancel } from './wallclock'

/** What the browser or the phone's system can do. A native build replaces parts of it. */
export interface Device {
  readonly isNative: boolean
  readonly system: SystemName
  readonly systemVersion: string
  /** Null in a native build. */
  readonly browser: Browser | null
  readonly isPhoneBrowser: boolean
  /** Code such as "vi" or "en-US". */
  readonly language: string

  readonly storage: KeyValueStore
  readonly credentials: CredentialStore
  readonly page: Page
  readonly facebook: FacebookLogin | null
  readonly appFiles: AppFiles | null
  readonly nativeLocation: NativeLocation | null
  readonly push: PushMessages | null

  /** True while the page is hidden: then no frames are drawn. */
  isHidden(): boolean
  onForeground(run: () => void): Cancel
  keepScreenOn(): void

  openUrl(address: string, schemes?: readonly string[]): boolean
  copyText(text: string): Promise<boolean>
  /** Asks the player for permission first. */
  locate(): Promise<Position | PositionFailure>
  /** Marks the device with the player's data, so that he gets his push messages. Only native builds can do it. */
  sendTag(key: string, value: string): void
}

const { userAgent = '', maxTouchPoints = 0, language = 'vi' } = globalThis.navigator ?? {}
const system = systemOf(userAgent, maxTouchPoints)

const browser: Device = {
  isNative: false,
  system,
  systemVersion: systemVersionOf(userAgent),
  browser: browserOf(userAgent),
  isPhoneBrowser: system === 'iOS' || system === 'Android',
  language,
  storage: browserStorage(),
  credentials: browserCredentials,
  page: browserPage,
  facebook: null,
  appFiles: null,
  nativeLocation: null,
  push: null,
  isHidden: () => globalThis.document?.hidden ?? false,
  onForeground,
  keepScreenOn,
  openUrl,
  copyText,
  locate,
  sendTag() {},
}

export let device: Device = browser

/** Replaces parts of the device, in a test or a native build. Returns a function that restores them. */
export function useDevice(pieces: Partial<Device>): Cancel {
  const before = device
  device = { ...before, ...pieces }
  return () => {
    device = before
  }
}

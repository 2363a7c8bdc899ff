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

/** What the phone's own system or the browser gives. A native build brings a device of its own. */
export interface Device {
  readonly isNative: boolean
  readonly system: SystemName
  readonly systemVersion: string
  /** None in a native build. */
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

  /** No frames are drawn while it is. */
  isHidden(): boolean
  onForeground(run: () => void): Cancel
  keepScreenOn(): void

  openUrl(address: string, schemes?: readonly string[]): boolean
  copyText(text: string): Promise<boolean>
  /** The browser's position, after it has asked the player. */
  locate(): Promise<Position | PositionFailure>
  /** Ties the device to the player for push messages; only native builds have them. */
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

/** Puts other pieces in place of the browser's, in a test or a native build. Returns the way back. */
export function useDevice(pieces: Partial<Device>): Cancel {
  const before = device
  device = { ...before, ...pieces }
  return () => {
    device = before
  }
}

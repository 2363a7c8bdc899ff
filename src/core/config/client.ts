/*
 * Names the kinds of clients and tells which number fits the running device.
 */
import { device } from '#engine/device'

/** The servers' numbers for the kinds of clients. */
export const DeviceType = { WEB: 1, ANDROID: 2, IOS: 3, WINDOW_PHONE: 4 } as const
export type DeviceType = (typeof DeviceType)[keyof typeof DeviceType]

export const Platform = {
  WEB: 'WEB',
  FACEBOOK: 'FACEBOOK',
  WEB_MOBILE: 'WEB_MOBILE',
  MOBILE: 'MOBILE',
  IOS: 'IOS',
  ANDROID: 'ANDROID',
} as const
export type Platform = (typeof Platform)[keyof typeof Platform]

export function getDeviceType(): DeviceType {
  // Asked before the system, so a browser on an iPhone counts as `WEB`.
  if (!device.isNative) return DeviceType.WEB
  // Native systems other than iOS all count as `ANDROID`.
  return device.system === 'iOS' ? DeviceType.IOS : DeviceType.ANDROID
}

export const version = () => '1.0'
export const versionCode = () => 1
export const isDeveloper = () => false

import { device } from '#engine/device'

/** Push messages of native builds. A browser has no plugin for them, so there nothing happens. */
export const OneSignalController = {
  /** Call it once after the start. */
  start: () => device.push?.start(),
  sendTag: (key: string, value: string) => device.push?.sendTag(key, value),
}

import { device } from '#engine/device'

/** Push messages of native builds. Without the plugin, as in every browser, nothing happens. */
export const OneSignalController = {
  /** Once in a run. */
  start: () => device.push?.start(),
  sendTag: (key: string, value: string) => device.push?.sendTag(key, value),
}

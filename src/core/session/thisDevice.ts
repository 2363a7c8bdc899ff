import { Config } from '#core/config'
import { ServerConnector } from '#core/net/ServerConnector'

/** Data about the device that every sign-in sends. */
export const thisDevice = () => ({ DeviceId: ServerConnector.getDeviceId(), DeviceType: Config.getDeviceType() })

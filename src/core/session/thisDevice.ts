import { Config } from '#core/config'
import { ServerConnector } from '#core/net/ServerConnector'

/** What every sign-in tells about where it comes from. */
export const thisDevice = () => ({ DeviceId: ServerConnector.getDeviceId(), DeviceType: Config.getDeviceType() })

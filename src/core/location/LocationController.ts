import { ServerConnector } from '#core/net/ServerConnector'
import { device } from '#engine/device'
import { PositionFailure } from '#engine/device/position'

/** What iOS answers when asked whether the app may know the position. */
export const LocationStatus = {
  AuthorizationStatusNotDetermined: 0,
  AuthorizationStatusRestricted: 1,
  AuthorizationStatusDenied: 2,
  AuthorizationStatusAuthorizedAlways: 3,
  AuthorizationStatusAuthorizedWhenInUse: 4,
  LocationServicesDisabled: -99,
} as const
export type LocationStatus = (typeof LocationStatus)[keyof typeof LocationStatus]

const allowed: readonly (number | boolean)[] = [
  true,
  LocationStatus.AuthorizationStatusAuthorizedAlways,
  LocationStatus.AuthorizationStatusAuthorizedWhenInUse,
]

const causes: Partial<Record<PositionFailure, string>> = {
  [PositionFailure.DENIED]: 'User denied the request for Geolocation.',
  [PositionFailure.UNAVAILABLE]: 'Location information is unavailable.',
  [PositionFailure.TIMEOUT]: 'The request to get user location timed out.',
}

/** Where the player is, for the card rooms. The transport holds it: 0 and 0 until a position has arrived. */
class Locations {
  private canGetLocation: boolean | null = null
  private geoErrorCode: PositionFailure | null = null

  /** Asks the browser for the position. The last answer counts, whichever request it belongs to. */
  async init() {
    const found = await device.locate()
    this.canGetLocation = typeof found === 'object'
    if (typeof found === 'object') {
      ServerConnector.setLatitude(found.latitude)
      ServerConnector.setLongitude(found.longitude)
    } else if (found !== PositionFailure.NO_SERVICE) {
      this.geoErrorCode = found
      console.warn(causes[found] ?? 'An unknown error occurred.')
    }
  }

  /** Whether a position can be had; none while nobody has asked yet. */
  askEnableLocationService(): boolean | null {
    if (device.nativeLocation) this.canGetLocation = allowed.includes(device.nativeLocation.permission())
    return this.canGetLocation
  }

  getGeoErrorCode() {
    return this.geoErrorCode
  }

  getLatitude(): number {
    if (device.nativeLocation) ServerConnector.setLatitude(device.nativeLocation.latitude())
    return ServerConnector.getLatitude()
  }

  getLongitude(): number {
    if (device.nativeLocation) ServerConnector.setLongitude(device.nativeLocation.longitude())
    return ServerConnector.getLongitude()
  }

  /** Lets the player allow the position: in the phone's settings, or in the browser's question. */
  openSettings() {
    if (device.nativeLocation) device.nativeLocation.openSettings()
    else void this.init()
  }

  getLocation() {
    device.nativeLocation?.wake?.()
  }
}

export const LocationController = new Locations()

import { ServerConnector } from '#core/net/ServerConnector'
import { device } from '#engine/device'
import { PositionFailure } from '#engine/device/position'

/** The answers of iOS to the question whether the app may read the position. */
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

/**
 * Finds the player's position for the card rooms and gives it to `ServerConnector`. Until it is known, both numbers are
 * 0.
 */
class Locations {
  private canGetLocation: boolean | null = null
  private geoErrorCode: PositionFailure | null = null

  /** Asks the browser for the position. If there are several requests, the last answer counts. */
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

  /** Whether the position can be read. Null before the first request. */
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

  /** Opens the phone's settings or the browser's question, where the player can allow it. */
  openSettings() {
    if (device.nativeLocation) device.nativeLocation.openSettings()
    else void this.init()
  }

  getLocation() {
    device.nativeLocation?.wake?.()
  }
}

export const LocationController = new Locations()

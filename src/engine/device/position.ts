export interface Position {
  latitude: number
  longitude: number
}

/** Why there is no position. The first three numbers are the browser's own. */
export const PositionFailure = { DENIED: 1, UNAVAILABLE: 2, TIMEOUT: 3, NO_SERVICE: 0 } as const
export type PositionFailure = (typeof PositionFailure)[keyof typeof PositionFailure]

/** Asks the player for permission if needed, then measures a new and exact position. */
export function locate(): Promise<Position | PositionFailure> {
  const service = globalThis.navigator?.geolocation
  if (!service) return Promise.resolve(PositionFailure.NO_SERVICE)
  return new Promise(resolve =>
    service.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      error => resolve(error.code as PositionFailure),
      { enableHighAccuracy: true, timeout: 30_000, maximumAge: 0 },
    ),
  )
}

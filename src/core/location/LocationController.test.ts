/*
 * Tests how `LocationController` gets a position from the browser or from the phone and hands it
 * to `ServerConnector`. `useDevice` puts a false device in place, and `restore` takes it away
 * after each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ServerConnector } from '#core/net/ServerConnector'
import { useDevice } from '#engine/device'
import { LocationController } from './LocationController'

const position = () => [ServerConnector.getLatitude(), ServerConnector.getLongitude()]

let restore = () => {}
beforeEach(() => {
  // `ServerConnector` is shared, so a position would otherwise remain for the next test.
  ServerConnector.setLatitude(0)
  ServerConnector.setLongitude(0)
})
afterEach(() => {
  restore()
  vi.restoreAllMocks()
})

it('asks the browser when the player allows it, and keeps the position when a later request fails', async () => {
  const log = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const locate = vi.fn().mockResolvedValueOnce({ latitude: 10.8, longitude: 106.6 }).mockResolvedValueOnce(3)
  restore = useDevice({ locate })
  LocationController.openSettings()
  // `openSettings` does not return the promise of `init`, so the test has to poll.
  await expect.poll(() => position()).toEqual([10.8, 106.6])
  expect(LocationController.askEnableLocationService()).toBe(true)

  // The second answer is a failure code, 3. It changes the permission to false but must leave the
  // coordinates alone.
  await LocationController.init()
  expect(position()).toEqual([10.8, 106.6])
  expect(LocationController.askEnableLocationService()).toBe(false)
  expect(LocationController.getGeoErrorCode()).toBe(3)
  expect(log).toHaveBeenCalledExactlyOnceWith('The request to get user location timed out.')
})

it.each([
  [3, true],
  [4, true],
  [2, false],
  [-99, false],
  [17, false],
  [true, true],
  [false, false],
])("reads the phone's answer %s as %s", (answer, can) => {
  const openSettings = vi.fn()
  const nativeLocation = { permission: () => answer, latitude: () => 21, longitude: () => 105.8, openSettings }
  restore = useDevice({ nativeLocation })
  expect(LocationController.askEnableLocationService()).toBe(can)
  expect([LocationController.getLatitude(), LocationController.getLongitude()]).toEqual([21, 105.8])
  // This holds only after the two getters have run, because they copy the phone's values.
  expect(position()).toEqual([21, 105.8])
  LocationController.openSettings()
  expect(openSettings).toHaveBeenCalledTimes(1)
})

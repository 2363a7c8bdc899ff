/*
 * Checks how the settings become http and websocket addresses, and that the values embedded in the
 * page win over the defaults. The first two tests change the shared settings through `configure`,
 * and a hook puts them back after each test. The last one loads a new copy of the module, because
 * the page is read only once per copy.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { device, useDevice } from '#engine/device'
import { configure, serviceAddress, settings, socketAddress } from './settings'

/**
 * Copied before a test can change anything. `configure` merges, so passing the full copy
 * overwrites each changed key.
 */
const shipped = { ...settings() }
afterEach(() => configure(shipped))

it('puts the label of each service before the host', () => {
  configure({ host: 'play.example' })
  expect(serviceAddress('velq.', 'api/Account/Login')).toBe('https://velq.play.example/api/Account/Login')
  // The slash at the start of the path is dropped, so the address gets no double slash.
  expect(serviceAddress('api.', '/api/v1/games/config')).toBe('https://api.play.example/api/v1/games/config')
  expect(socketAddress('velq.', 'signalr/connect?tid=1')).toBe('wss://velq.play.example/signalr/connect?tid=1')
})

it("finds all services on the page's own port when the address says so", () => {
  const restore = useDevice({ page: { ...device.page, address: 'http://127.0.0.1:8080/?a11y=1' } })
  configure({ address: '{origin}/{label}' })
  // Only the origin of the page's address is used; its query disappears. The label keeps its dot.
  expect(serviceAddress('velq.', 'api/Account/Login')).toBe('http://127.0.0.1:8080/velq./api/Account/Login')
  expect(socketAddress('velq.', 'signalr/connect')).toBe('ws://127.0.0.1:8080/velq./signalr/connect')
  restore()
})

it('uses the settings of the page in place of the default ones', async () => {
  const textContent = '{ "host": "play.example", "download": "https://play.example/app" }'
  vi.stubGlobal('document', { getElementById: (id: string) => (id === 'settings' ? { textContent } : null) })
  vi.resetModules()
  const { settings } = await import('./settings')
  expect(settings()).toMatchObject({ host: 'play.example', download: 'https://play.example/app', apiLabel: 'api.' })
  vi.unstubAllGlobals()
})

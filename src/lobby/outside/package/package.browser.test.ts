/*
 * Runs the whole launch in a real browser, from the manifest to the script, with only `fetch`
 * replaced. The served script counts its own runs, which shows whether any code of a package was
 * executed. It exports no scenes, so even a complete load ends with an error, and the tests tell
 * the cases apart by its message. PTBundleManager is shared by all tests and has to be reset
 * before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { configure } from '#core/config/settings'
import { PTBundleManager } from './PTBundleManager'
import { PTGameLoader } from './PTGameLoader'

const script = 'globalThis.packageRuns = (globalThis.packageRuns ?? 0) + 1; export const scenes = {}'
/**
 * Writes the hash in the form of the `integrity` attribute: the algorithm, a hyphen and the hash
 * in base64.
 */
const digestOf = async (text: string) => {
  const hash = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text))
  return `sha256-${btoa(String.fromCharCode(...new Uint8Array(hash)))}`
}

let fetched: string[] = []

/** Replaces the package's host. With `data:` addresses the browser checks the hashes as usual. */
function serve(manifest: object | number) {
  // Kept before the spy takes its place, because the spy itself needs the real function for the
  // script.
  const real = globalThis.fetch
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    // The time in the manifest's address differs on each run, so it is cut off before the
    // addresses are compared.
    fetched.push(String(address).replace(/\?t=\d+$/, '?t='))
    if (String(address).includes('manifest.json'))
      return typeof manifest === 'number' ? new Response('', { status: manifest }) : Response.json(manifest)
    // Passes on the expected hash, so that the browser itself refuses a script that does not
    // match.
    return real(`data:text/javascript,${encodeURIComponent(script)}`, { integrity: options?.integrity })
  })
}

/**
 * Gives the error message of a launch. A launch that succeeded would have no error to read here.
 */
const launch = (manifest: string) =>
  new Promise<string>(told => PTGameLoader.LoadGame(undefined, manifest, null, (_scene, error) => told(error!.message)))

beforeEach(() => {
  configure({ packageHosts: ['games.example'] })
  // Without this, the manager would keep the manifest of the test before and never ask for the new
  // one.
  Object.assign(PTBundleManager, { isInit: false, manifest: null })
  PTBundleManager.unloadBundle('BTGames')
  Object.assign(globalThis, { packageRuns: 0 })
  fetched = []
})
afterEach(() => {
  vi.restoreAllMocks()
})

const runs = () => (globalThis as unknown as { packageRuns: number }).packageRuns
const web = { web: '7' }
const unknown = 'Not found the bundle information for BTGames on the manifest file.'

// Each row breaks one condition. In the last one the hash has the right length, 32 bytes, but
// belongs to no script here, so the refusal comes from the comparison.
test.each([
  ['no host is named', { BTGames: web }, unknown],
  ['the bundle is not offered here', { host: 'https://games.example', BTGames: { web: '' } }, unknown],
  ['the manifest is missing', 404, 'Error to download manifest, status code: 404'],
  ['the host is nobody we know', { host: 'https://evil.example', BTGames: web }, /not trusted/],
  ['the host is known but the way is open', { host: 'http://games.example', BTGames: web }, /not trusted/],
  [
    'the script is another one than promised',
    { host: 'https://games.example', BTGames: { ...web, digest: { web: `sha256-${btoa('0'.repeat(32))}` } } },
    /fetch/,
  ],
])('no code is loaded when %s', async (_what, manifest, told) => {
  serve(manifest)
  const message = await launch('https://games.example/manifest.json')
  if (typeof told === 'string') expect(message).toBe(told)
  else expect(message).toMatch(told)
  // The message alone would not show that the script stayed unexecuted.
  expect(runs()).toBe(0)
})

test('the manifest and the code are loaded only once', async () => {
  serve({ host: 'https://games.example', BTGames: { ...web, digest: { web: await digestOf(script) } } })
  const missing = 'Failed to load scene PTLoadingScene, no error found but no scene found ether.'
  expect(await launch('https://games.example/manifest.json')).toBe(missing)
  // The second address is never requested, because the manager has already been initialized.
  expect(await launch('https://other.example/manifest.json')).toBe(missing)
  await new Promise<void>(done => PTBundleManager.loadBundles(['BTGames', 'BTGames'], () => done()))
  // One manifest and one script for two launches and a double request: the loaded bundle is used
  // again.
  expect(fetched).toEqual(['https://games.example/manifest.json?t=', 'https://games.example/web/BTGames/index.7.js'])
  expect(runs()).toBe(1)
})

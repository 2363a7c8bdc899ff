import { afterEach, expect, it, vi } from 'vitest'
import { device, useDevice } from './device'

afterEach(() => vi.restoreAllMocks())

it('keeps texts over a reload, and none removes one', () => {
  device.storage.set('device-test', 'true')
  expect(localStorage.getItem('device-test')).toBe('true')
  device.storage.set('device-test', null)
  expect(localStorage.getItem('device-test')).toBeNull()
})

it('opens web pages in a window that cannot reach back', () => {
  const opened = window.open('about:blank')!
  vi.spyOn(window, 'open').mockReturnValue(opened)
  expect(opened.opener).toBe(window)
  expect(device.openUrl(`${location.origin}/nothing`)).toBe(true)
  expect(opened.opener).toBeNull()
  opened.close()
})

it.each(['', '/path', 'javascript:alert(1)', 'data:text/html,hello', 'chat:room'])('never opens "%s"', address => {
  const open = vi.spyOn(window, 'open')
  expect(device.openUrl(address, ['other'])).toBe(false)
  expect(device.page.replace(address)).toBe(false)
  expect(open).not.toHaveBeenCalled()
})

it('tells a pop-up blocker from success', () => {
  vi.spyOn(window, 'open').mockReturnValue(null)
  expect(device.openUrl('https://portal.example')).toBe(false)
})

it('copies through a field when the clipboard refuses, and tells the real outcome', async () => {
  vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new DOMException('denied', 'NotAllowedError'))
  let selected = ''
  const copy = vi.spyOn(document, 'execCommand').mockImplementation(() => {
    selected = String(getSelection())
    return true
  })
  expect(await device.copyText('0912 345')).toBe(true)
  expect(selected).toBe('0912 345')
  copy.mockReturnValue(false)
  expect(await device.copyText('0912 345')).toBe(false)
  expect(document.querySelector('textarea')).toBeNull()
})

/** Everything that a program can read from the browser's storage. */
async function stored() {
  const found: unknown[] = Object.values(localStorage)
  for (const { name } of await indexedDB.databases()) {
    const opening = indexedDB.open(name!)
    await new Promise(resolve => (opening.onsuccess = resolve))
    const reading = opening.result.transaction([...opening.result.objectStoreNames])
    for (const shelf of reading.objectStoreNames) {
      const all = reading.objectStore(shelf).getAll()
      await new Promise(resolve => (all.onsuccess = resolve))
      found.push(...all.result)
    }
    opening.result.close()
  }
  return found as { key: CryptoKey; text: ArrayBuffer }[]
}

it('keeps a sign-in that no reader of the storage can read, until it is to be forgotten', async () => {
  const player = { name: 'demo01', password: 'demo123456' }
  expect(await device.credentials.save(player)).toBe(true)
  expect(await device.credentials.load()).toEqual(player)
  const { key, text } = (await stored()).at(-1)!
  await expect(crypto.subtle.exportKey('raw', key)).rejects.toThrow()
  expect(new TextDecoder().decode(text)).not.toContain(player.password)
  await device.credentials.save(null)
  expect(await device.credentials.load()).toBeNull()
})

it('keeps nothing where the browser cannot protect it', async () => {
  vi.stubGlobal('crypto', { getRandomValues: () => new Uint8Array(12) })
  expect(await device.credentials.save({ name: 'demo01', password: 'demo123456' })).toBe(false)
  vi.unstubAllGlobals()
  expect(await device.credentials.load()).toBeNull()
})

it('takes pieces of a test and gives them back', () => {
  const restore = useDevice({ isNative: true, system: 'iOS' })
  expect([device.isNative, device.system, device.page.address]).toEqual([true, 'iOS', location.href])
  restore()
  expect(device.isNative).toBe(false)
})

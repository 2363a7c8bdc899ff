/*
 * Checks the browser's version of the device against the real localStorage, IndexedDB and Web
 * Crypto. Spies stand in only where the browser would open a window or touch the clipboard. The
 * sign-in tests share one stored record, so each expects that none is left at its end.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { device, useDevice } from './device'

// This does not undo stubGlobal, so the test that replaces crypto restores it by itself.
afterEach(() => vi.restoreAllMocks())

it('keeps texts after a reload, and null deletes them', () => {
  device.storage.set('device-test', 'true')
  expect(localStorage.getItem('device-test')).toBe('true')
  device.storage.set('device-test', null)
  expect(localStorage.getItem('device-test')).toBeNull()
})

it('opens web pages in a window that cannot control ours', () => {
  const opened = window.open('about:blank')!
  vi.spyOn(window, 'open').mockReturnValue(opened)
  // A new window begins with this page as its opener. Without this check, the null below could
  // have been there from the start.
  expect(opened.opener).toBe(window)
  expect(device.openUrl(`${location.origin}/nothing`)).toBe(true)
  expect(opened.opener).toBeNull()
  opened.close()
})

it.each(['', '/path', 'javascript:alert(1)', 'data:text/html,hello', 'chat:room'])('never opens "%s"', address => {
  const open = vi.spyOn(window, 'open')
  // Allowing the scheme "other" must not let "chat:" through.
  expect(device.openUrl(address, ['other'])).toBe(false)
  expect(device.page.replace(address)).toBe(false)
  expect(open).not.toHaveBeenCalled()
})

it('tells whether a pop-up blocker has stopped the window', () => {
  vi.spyOn(window, 'open').mockReturnValue(null)
  expect(device.openUrl('https://portal.example')).toBe(false)
})

it('copies with a text field when the clipboard refuses, and returns the real result', async () => {
  vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new DOMException('denied', 'NotAllowedError'))
  let selected = ''
  const copy = vi.spyOn(document, 'execCommand').mockImplementation(() => {
    // Read during the copy command, because the text field is removed right after it.
    selected = String(getSelection())
    return true
  })
  expect(await device.copyText('0912 345')).toBe(true)
  expect(selected).toBe('0912 345')
  // The text field is still used, but its failure must reach the caller instead of a plain true.
  copy.mockReturnValue(false)
  expect(await device.copyText('0912 345')).toBe(false)
  expect(document.querySelector('textarea')).toBeNull()
})

/** Everything that a program can read from the browser's storage. */
async function stored() {
  // These values come first, so the entries from IndexedDB are at the end of the list.
  const found: unknown[] = Object.values(localStorage)
  for (const { name } of await indexedDB.databases()) {
    const opening = indexedDB.open(name!)
    // The handler is set in time although the request has begun: its event comes only after the
    // running code has finished.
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

it('stores a sign-in so that nobody can read it in the storage, and can delete it', async () => {
  const player = { name: 'demo01', password: 'demo123456' }
  expect(await device.credentials.save(player)).toBe(true)
  expect(await device.credentials.load()).toEqual(player)
  const { key, text } = (await stored()).at(-1)!
  // The key was generated as not extractable: it can decrypt, but exporting it is refused.
  await expect(crypto.subtle.exportKey('raw', key)).rejects.toThrow()
  expect(new TextDecoder().decode(text)).not.toContain(player.password)
  await device.credentials.save(null)
  expect(await device.credentials.load()).toBeNull()
})

it('stores nothing when the browser cannot protect it', async () => {
  // Without subtle, making the key throws before the database is opened, and save turns that into
  // false.
  vi.stubGlobal('crypto', { getRandomValues: () => new Uint8Array(12) })
  expect(await device.credentials.save({ name: 'demo01', password: 'demo123456' })).toBe(false)
  // Load needs the real crypto again: with the stub it would return null even for a stored record.
  vi.unstubAllGlobals()
  expect(await device.credentials.load()).toBeNull()
})

it('replaces parts of the device in a test, and restores them', () => {
  const restore = useDevice({ isNative: true, system: 'iOS' })
  // The address was not replaced, so it still comes from the browser's own page.
  expect([device.isNative, device.system, device.page.address]).toEqual([true, 'iOS', location.href])
  restore()
  expect(device.isNative).toBe(false)
})

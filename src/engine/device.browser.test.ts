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

it('says whether a sign-in was kept, and asks the player nothing to read it', async () => {
  const kept: unknown[] = []
  vi.spyOn(navigator.credentials, 'store').mockImplementation(async credential => void kept.push(credential))
  const get = vi.spyOn(navigator.credentials, 'get').mockImplementation(async () => kept[0] as Credential)
  expect(await device.credentials.save({ name: 'demo01', password: 'demo123456' })).toBe(true)
  expect(await device.credentials.load()).toEqual({ name: 'demo01', password: 'demo123456' })
  expect(get).toHaveBeenCalledWith({ password: true, mediation: 'silent' })

  vi.stubGlobal('PasswordCredential', undefined)
  expect(await device.credentials.save({ name: 'demo01', password: 'demo123456' })).toBe(false)
  expect(await device.credentials.load()).toBeNull()
  vi.unstubAllGlobals()
})

it('takes pieces of a test and gives them back', () => {
  const restore = useDevice({ isNative: true, system: 'iOS' })
  expect([device.isNative, device.system, device.page.address]).toEqual([true, 'iOS', location.href])
  restore()
  expect(device.isNative).toBe(false)
})

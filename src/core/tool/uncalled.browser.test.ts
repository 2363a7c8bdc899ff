import { expect, it } from 'vitest'
import { deleteAllCookies, openOnce } from './uncalled'

it('deletes every cookie of the page', () => {
  // biome-ignore lint/suspicious/noDocumentCookie: this is what players' browsers have
  for (const cookie of ['a=1', 'b=2=3']) document.cookie = cookie
  expect(document.cookie).toContain('b=2=3')
  deleteAllCookies()
  expect(document.cookie).toBe('')
})

it('opens an address in a named window only once', async () => {
  const opened = openOnce(`${location.origin}/first`, 'test-window')!
  await expect.poll(() => opened.location.pathname).toBe('/first')
  expect(openOnce(`${location.origin}/second`, 'test-window')).toBe(opened)
  expect(opened.location.pathname).toBe('/first')
  opened.close()
})

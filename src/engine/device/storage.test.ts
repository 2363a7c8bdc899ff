/*
 * Checks that `browserStorage` still works as a store when `localStorage` throws, with a fake in
 * its place.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { browserStorage } from './storage'

afterEach(() => vi.unstubAllGlobals())

const forbidden = () => {
  throw new DOMException('denied', 'SecurityError')
}

/**
 * Reading and deleting work, but each write throws. The `old` text must neither hide the new one
 * nor come back after the deletion.
 */
function fullStorage(kept: Record<string, string>) {
  return {
    getItem: (key: string) => kept[key] ?? null,
    removeItem: (key: string) => delete kept[key],
    setItem: forbidden,
  }
}

it.each([
  ['forbidden', { getItem: forbidden, setItem: forbidden, removeItem: forbidden }],
  ['full', fullStorage({ name: 'old' })],
])("keeps texts until the page closes when the browser's storage is %s", (_, storage) => {
  vi.stubGlobal('localStorage', storage)
  const store = browserStorage()
  store.set('name', 'new')
  expect(store.get('name')).toBe('new')
  store.set('name', null)
  expect(store.get('name')).toBeNull()
})

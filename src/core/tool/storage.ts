import { device } from '#engine/device'
import type { StorageKey } from './storageKeys'

/** Stores a value as text: "true", "false" or a number. Null deletes the key. */
export function setItem(key: StorageKey, value: string | number | boolean | null | undefined) {
  device.storage.set(key, value === null || value === undefined ? null : String(value))
}

export const getItem = (key: StorageKey): string | null => device.storage.get(key)

export const removeItem = (key: StorageKey) => setItem(key, null)

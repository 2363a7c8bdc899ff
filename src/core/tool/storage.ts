import { device } from '#engine/device'

/** Stores a value as text: "true", "false" or a number. Null deletes the key. */
export function setItem(key: string, value: string | number | boolean | null | undefined) {
  device.storage.set(key, value === null || value === undefined ? null : String(value))
}

export const getItem = (key: string): string | null => device.storage.get(key)

export const removeItem = (key: string) => setItem(key, null)

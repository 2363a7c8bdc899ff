import { device } from '#engine/device'

/** Kept between runs, as text: switches as "true" or "false", numbers in decimals. None removes the key. */
export function setItem(key: string, value: string | number | boolean | null | undefined) {
  device.storage.set(key, value === null || value === undefined ? null : String(value))
}

export const getItem = (key: string): string | null => device.storage.get(key)

export const removeItem = (key: string) => setItem(key, null)

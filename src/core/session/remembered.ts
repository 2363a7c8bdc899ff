import { Tool } from '#core/tool'
import { device } from '#engine/device'
import type { Credentials } from '#engine/device/credentials'

/**
 * Remembers the last sign-in for the next start. The name is in the usual storage, the password only in the protected
 * one.
 */

export const isRemembering = () => Tool.getItem('@rememberPassword') === 'true'

/** When the player switches it off, the stored sign-in is deleted at once. */
export function setRemembering(wanted: boolean) {
  Tool.setItem('@rememberPassword', wanted)
  if (!wanted) void device.credentials.save(null)
}

/** Does nothing when the player does not want it. */
export async function remember(credentials: Credentials) {
  if (!isRemembering()) return
  Tool.setItem('@username', credentials.name)
  await device.credentials.save(credentials)
}

/** Null when nothing is remembered. The password is null when only the name could be stored. */
export async function recall(): Promise<{ name: string; password: string | null } | null> {
  const name = isRemembering() ? Tool.getItem('@username') : null
  await protectOldPassword(name)
  if (!name) return null
  const kept = await device.credentials.load()
  return { name, password: kept?.name === name ? kept.password : null }
}

/**
 * Earlier versions had the password in the usual storage. It is moved to the protected one, or deleted when no name is
 * remembered.
 */
async function protectOldPassword(name: string | null) {
  const password = Tool.getItem('@password')
  if (password === null) return
  Tool.removeItem('@password')
  if (name) await device.credentials.save({ name, password })
}

/** Replaces the remembered password after the player has changed it. */
export async function renewRemembered(name: string | null, password: string) {
  if (name && Tool.getItem('@username') === name) await remember({ name, password })
}

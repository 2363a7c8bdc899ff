import { Tool } from '#core/tool'
import { device } from '#engine/device'
import type { Credentials } from '#engine/device/credentials'

/** The last sign-in, kept for the next start: the name in plain storage, the password only in the protected one. */

export const isRemembering = () => Tool.getItem('@rememberPassword') === 'true'

/** Who no longer wants it is forgotten at once. */
export function setRemembering(wanted: boolean) {
  Tool.setItem('@rememberPassword', wanted)
  if (!wanted) void device.credentials.save(null)
}

/** Only for a player who wants it. */
export async function remember(credentials: Credentials) {
  if (!isRemembering()) return
  Tool.setItem('@username', credentials.name)
  await device.credentials.save(credentials)
}

/** None when nothing is remembered; without a password when only the name could be kept. */
export async function recall(): Promise<{ name: string; password: string | null } | null> {
  const name = Tool.getItem('@username')
  if (!isRemembering() || !name) return null
  await protectOldPassword(name)
  const kept = await device.credentials.load()
  return { name, password: kept?.name === name ? kept.password : null }
}

/** Earlier versions kept the password in plain storage. */
async function protectOldPassword(name: string) {
  const password = Tool.getItem('@password')
  if (password === null) return
  Tool.removeItem('@password')
  await device.credentials.save({ name, password })
}

/** After a change of password the next start must not come with the old one. */
export async function renewRemembered(name: string | null, password: string) {
  if (name && Tool.getItem('@username') === name) await remember({ name, password })
}

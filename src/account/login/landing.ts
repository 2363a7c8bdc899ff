import { Tool } from '#core/tool'
import type { StorageKey } from '#core/tool/storageKeys'

/**
 * The passwords of a prepared registration. They are removed from the storage at once and kept here until they are
 * used.
 */
let passwords = { password: '', rePassword: '' }

function take(key: StorageKey, kept: string): string {
  const stored = Tool.getItem(key)
  Tool.removeItem(key)
  return stored ?? kept
}

/** The data that another page of this site has prepared for a registration. Null when there are none. */
export function preparedRegistration() {
  if (Tool.getItem('@isLanding') !== 'true') return null
  passwords = {
    password: take('@passwordRegis', passwords.password),
    rePassword: take('@rePasswordRegis', passwords.rePassword),
  }
  return { username: Tool.getItem('@usernameRegis') ?? '', ...passwords }
}

/** Removes the prepared data after the player has registered or signed in. */
export function endLanding() {
  Tool.setItem('@isLanding', false)
  passwords = { password: '', rePassword: '' }
}

import { Tool } from '#core/tool'

/** Passwords of a prepared registration. They are taken out of plain storage at once, and wait here until they are used. */
let passwords = { password: '', rePassword: '' }

function take(key: string, kept: string): string {
  const stored = Tool.getItem(key)
  Tool.removeItem(key)
  return stored ?? kept
}

/** What a landing page on the same origin has prepared; none when nobody comes from there. */
export function preparedRegistration() {
  if (Tool.getItem('@isLanding') !== 'true') return null
  passwords = {
    password: take('@passwordRegis', passwords.password),
    rePassword: take('@rePasswordRegis', passwords.rePassword),
  }
  return { username: Tool.getItem('@usernameRegis') ?? '', ...passwords }
}

/** The player has registered or signed in: what was prepared is not offered again. */
export function endLanding() {
  Tool.setItem('@isLanding', false)
  passwords = { password: '', rePassword: '' }
}

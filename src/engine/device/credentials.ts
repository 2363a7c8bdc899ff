export interface Credentials {
  name: string
  password: string
}

/** The platform's protected store of one remembered sign-in. */
export interface CredentialStore {
  /** False when the platform has no such store: nothing is kept then. */
  save(credentials: Credentials): Promise<boolean>
  /** Without asking the player anything: none when the store would have to. */
  load(): Promise<Credentials | null>
}

/** Chromium's part of the credential interface, which the standard types lack. */
interface PasswordCredential extends Credential {
  readonly password: string
}
type PasswordCredentialClass = new (data: { id: string; password: string }) => PasswordCredential

const passwordCredential = () =>
  (globalThis as { PasswordCredential?: PasswordCredentialClass }).PasswordCredential ?? null

export const browserCredentials: CredentialStore = {
  async save({ name, password }) {
    const Kind = passwordCredential()
    if (!Kind) return false
    try {
      await navigator.credentials.store(new Kind({ id: name, password }))
      return true
    } catch {
      return false
    }
  },

  async load() {
    if (!passwordCredential()) return null
    try {
      const wanted = { password: true, mediation: 'silent' } as CredentialRequestOptions
      const found = (await navigator.credentials.get(wanted)) as PasswordCredential | null
      return found && { name: found.id, password: found.password }
    } catch {
      return null
    }
  },
}

export interface Credentials {
  name: string
  password: string
}

/** The platform's protected store of one remembered sign-in. */
export interface CredentialStore {
  /** None forgets what was kept. False when the platform has no such store: nothing is kept then. */
  save(credentials: Credentials | null): Promise<boolean>
  /** Without asking the player anything. */
  load(): Promise<Credentials | null>
}

/** What lies in the browser's database: the text, and the key that opens it, which no script can read out. */
interface Kept {
  key: CryptoKey
  iv: Uint8Array<ArrayBuffer>
  text: ArrayBuffer
}

const [database, shelf, place] = ['protected', 'kept', 'credentials']
const algorithm = 'AES-GCM'

const done = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

async function onShelf(use: (store: IDBObjectStore) => IDBRequest): Promise<unknown> {
  const opening = indexedDB.open(database)
  opening.onupgradeneeded = () => opening.result.createObjectStore(shelf)
  const opened = await done(opening)
  try {
    return await done(use(opened.transaction(shelf, 'readwrite').objectStore(shelf)))
  } finally {
    opened.close()
  }
}

async function lock(credentials: Credentials): Promise<Kept> {
  const key = await crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, ['encrypt', 'decrypt'])
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const text = new TextEncoder().encode(JSON.stringify(credentials))
  return { key, iv, text: await crypto.subtle.encrypt({ name: algorithm, iv }, key, text) }
}

async function unlock({ key, iv, text }: Kept): Promise<Credentials> {
  const opened = await crypto.subtle.decrypt({ name: algorithm, iv }, key, text)
  return JSON.parse(new TextDecoder().decode(opened))
}

/** In every browser, on pages that are reached in a safe way. */
export const browserCredentials: CredentialStore = {
  async save(credentials) {
    try {
      const kept = credentials && (await lock(credentials))
      await onShelf(store => (kept ? store.put(kept, place) : store.delete(place)))
      return true
    } catch {
      return false
    }
  },

  async load() {
    try {
      const kept = (await onShelf(store => store.get(place))) as Kept | undefined
      return kept ? await unlock(kept) : null
    } catch {
      return null
    }
  },
}

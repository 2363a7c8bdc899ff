export interface Credentials {
  name: string
  password: string
}

/** Stores one user name and password in a safe place of the browser or phone. */
export interface CredentialStore {
  /** Null deletes what was stored. Returns false when the device has no safe place: then nothing is stored. */
  save(credentials: Credentials | null): Promise<boolean>
  /** Reads them without a question to the player. */
  load(): Promise<Credentials | null>
}

/** What is in the browser's database: the encrypted text and its key. Scripts can use the key but cannot read it. */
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

/** Works in every browser, but only on pages with https. */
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

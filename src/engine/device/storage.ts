/** Stores texts that are still there after a reload. */
export interface KeyValueStore {
  get(key: string): string | null
  /** Null deletes the key. */
  set(key: string, value: string | null): void
}

function attempt<Result>(use: () => Result): Result | null {
  try {
    return use()
  } catch {
    return null
  }
}

/** The browser's storage. If it is full or forbidden, texts are kept in memory until the page closes. */
export function browserStorage(): KeyValueStore {
  const refused = new Map<string, string>()
  return {
    get: key => refused.get(key) ?? attempt(() => localStorage.getItem(key)),
    set(key, value) {
      refused.delete(key)
      attempt(() => localStorage.removeItem(key))
      if (value === null) return
      try {
        localStorage.setItem(key, value)
      } catch {
        refused.set(key, value)
      }
    },
  }
}

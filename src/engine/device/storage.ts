/** Texts kept between runs. */
export interface KeyValueStore {
  get(key: string): string | null
  /** None removes the key. */
  set(key: string, value: string | null): void
}

function attempt<Result>(use: () => Result): Result | null {
  try {
    return use()
  } catch {
    return null
  }
}

/** The browser's storage. What a full or forbidden one does not take lives until the page ends. */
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

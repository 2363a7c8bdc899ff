/** Random numbers that are the same for the same seed. */
export function numbersFrom(seed: number) {
  let state = seed
  return () => {
    state = (state * 48_271) % 2_147_483_647
    return state / 2_147_483_647
  }
}

/** Lets tests decide the chance: what runs in the returned function gets these numbers in place of random ones. */
export function seeded(seed: number) {
  const next = numbersFrom(seed)
  return <T>(run: () => T): T => {
    const { random } = Math
    Math.random = next
    try {
      return run()
    } finally {
      Math.random = random
    }
  }
}

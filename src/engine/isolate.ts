/**
 * Runs a function of a view. If it throws, the error is reported like any uncaught error, but the caller continues and
 * gets false.
 */
export function isolate(run: () => void): boolean {
  try {
    run()
    return true
  } catch (error) {
    queueMicrotask(() => {
      throw error
    })
    return false
  }
}

/** Runs a function of a view. If it throws, the error is reported like any uncaught error, but the caller continues. */
export function isolate(run: () => void) {
  try {
    run()
  } catch (error) {
    queueMicrotask(() => {
      throw error
    })
  }
}

/** Runs a view's own code. A fault in it is told like any uncaught one, and stops nothing else. */
export function isolate(run: () => void) {
  try {
    run()
  } catch (error) {
    queueMicrotask(() => {
      throw error
    })
  }
}

/** Gives the faults of views that the engine kept apart, instead of letting them fail the test. */
export function faultsDuring(act: () => void): unknown[] {
  const faults: unknown[] = []
  const { queueMicrotask } = globalThis
  globalThis.queueMicrotask = run => {
    try {
      run()
    } catch (fault) {
      faults.push(fault)
    }
  }
  try {
    act()
  } finally {
    globalThis.queueMicrotask = queueMicrotask
  }
  return faults
}

/** Stops a timer or a subscription. A second call does nothing. */
export type Cancel = () => void

/** Milliseconds since 1970, from the device's clock. */
export const now = () => Date.now()

/**
 * Calls `run` once after this many milliseconds, also in a hidden tab. Views use `this.after` of their component instead.
 */
export function afterMs(ms: number, run: () => void): Cancel {
  const timer = setTimeout(run, ms)
  return () => clearTimeout(timer)
}

/** Waits for the event, but not longer than this many milliseconds. */
export const atMost = (ms: number, event: Promise<unknown> | null | undefined) =>
  Promise.race([event, new Promise<void>(resolve => afterMs(ms, resolve))])

/** Calls `run` again and again, with this many milliseconds between two calls, also in a hidden tab. */
export function everyMs(ms: number, run: () => void): Cancel {
  const timer = setInterval(run, ms)
  return () => clearInterval(timer)
}

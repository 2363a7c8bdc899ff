/** Stops a timer, or a subscription. Calling it again does nothing. */
export type Cancel = () => void

/** Milliseconds since 1970, by the device's clock. */
export const now = () => Date.now()

/** Runs once after so many milliseconds, also in a hidden tab. Timers of a view belong to its component instead. */
export function after(ms: number, run: () => void): Cancel {
  const timer = setTimeout(run, ms)
  return () => clearTimeout(timer)
}

/** Runs every so many milliseconds, also in a hidden tab. */
export function every(ms: number, run: () => void): Cancel {
  const timer = setInterval(run, ms)
  return () => clearInterval(timer)
}

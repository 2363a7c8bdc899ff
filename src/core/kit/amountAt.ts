const step = 1000

/**
 * The amount at a place between two limits, from 0 to 1. It is a whole number of thousands if possible, and never
 * outside the limits.
 */
export function amountAt(progress: number, minimum: number, maximum: number): number {
  const amount = step * Math.floor((minimum + (maximum - minimum) * progress) / step)
  return Math.min(Math.max(amount, minimum), maximum)
}

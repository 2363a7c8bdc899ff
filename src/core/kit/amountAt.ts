const step = 1000

/** The amount at a place between two others, in whole thousands where they allow it, and never outside them. */
export function amountAt(progress: number, minimum: number, maximum: number): number {
  const amount = step * Math.floor((minimum + (maximum - minimum) * progress) / step)
  return Math.min(Math.max(amount, minimum), maximum)
}

/**
 * Curves from 0 to 1 over a time from 0 to 1. `backIn` first dips below 0, and `backOut` passes 1
 * before it ends.
 */
export type Ease = (t: number) => number

export const linear: Ease = t => t
export const sineInOut: Ease = t => (1 - Math.cos(Math.PI * t)) / 2
export const quadIn: Ease = t => t * t
export const quadOut: Ease = t => t * (2 - t)
export const cubicOut: Ease = t => 1 - (1 - t) ** 3

const overshoot = 1.70158
export const backIn: Ease = t => t * t * ((overshoot + 1) * t - overshoot)
export const backOut: Ease = t => 1 - backIn(1 - t)

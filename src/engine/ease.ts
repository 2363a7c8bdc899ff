export type Ease = (t: number) => number

export const linear: Ease = t => t
export const sineInOut: Ease = t => (1 - Math.cos(Math.PI * t)) / 2
export const quadIn: Ease = t => t * t
export const quadOut: Ease = t => t * (2 - t)
export const cubicOut: Ease = t => 1 - (1 - t) ** 3
/** Runs fast at first: t to the power 1/rate. */
export const easeOut =
  (rate: number): Ease =>
  t =>
    t ** (1 / rate)

const overshoot = 1.70158
export const backIn: Ease = t => t * t * ((overshoot + 1) * t - overshoot)
export const backOut: Ease = t => 1 - backIn(1 - t)

export const bounceOut: Ease = t => {
  if (t < 1 / 2.75) return 7.5625 * t * t
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375
}

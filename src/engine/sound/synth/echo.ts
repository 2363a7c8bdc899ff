/** Seconds until the sound returns from each wall. All must be different, or single notes would sound too long. */
const walls = [0.0253, 0.0269, 0.029, 0.0307, 0.0322, 0.0338, 0.0353, 0.0367]
/** Seconds of the delays that blur the echo, so that no single answer can be heard. */
const blurs = [0.0126, 0.01, 0.0077]

const kept = 0.84
/** Share of the high tones that is lost with each return. */
const swallowed = 0.35
const blur = 0.5

/** The echo of an open yard at night. `farther` is a longer way in seconds, for the other ear. */
export function echo(samples: Float32Array, rate: number, farther: number) {
  const answer = new Float32Array(samples.length)
  for (const wall of walls) {
    const air = new Float32Array(Math.round((wall + farther) * rate))
    let low = 0
    for (let i = 0, at = 0; i < samples.length; i++, at = (at + 1) % air.length) {
      const back = air[at]!
      answer[i]! += back
      low = back + (low - back) * swallowed
      air[at] = samples[i]! + low * kept
    }
  }
  for (const seconds of blurs) {
    const air = new Float32Array(Math.round((seconds + farther) * rate))
    for (let i = 0, at = 0; i < answer.length; i++, at = (at + 1) % air.length) {
      const [heard, back] = [answer[i]!, air[at]!]
      answer[i] = back - heard
      air[at] = heard + back * blur
    }
  }
  return answer
}

import type { Effect } from '../effects/effect'
import { scale } from './samples'
import { endOf, play } from './score'
import { sampleRate } from './tone'

/** Seconds in which a note is stopped: too short to be heard, but long enough not to click. */
const damping = 0.06

export function buildEffect({ notes, level, seconds }: Effect) {
  const samples = new Float32Array(Math.ceil((seconds ?? endOf(notes)) * sampleRate))
  for (const note of notes) play(note, samples)
  const last = damping * sampleRate
  if (seconds) for (let i = 1; i < last; i++) samples[samples.length - i]! *= i / last
  scale([samples], level)
  return { sampleRate, channels: [samples] }
}

import { type Instrument, strikeOf } from './instruments'
import { sampleRate } from './tone'

type Letter = 'C' | 'D' | 'E' | 'F' | 'G' | 'A' | 'B'

/** A4 is 440 Hz. */
export type Pitch = `${Letter}${2 | 3 | 4 | 5 | 6 | 7}`

/** Instrument, pitch or frequency in Hz, time in seconds, and volume. Without a volume it is 1. */
export type Note = readonly [instrument: Instrument, pitch: Pitch | number, at: number, volume?: number]

const semitones: Record<Letter, number> = { C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 }

export function hzOf(pitch: Pitch | number) {
  if (typeof pitch === 'number') return pitch
  return 440 * 2 ** (Number(pitch[1]) - 4 + semitones[pitch[0] as Letter] / 12)
}

/** Adds a note to the samples. What would come after their end is cut off. */
export function play([instrument, pitch, at, volume = 1]: Note, samples: Float32Array, rate = sampleRate) {
  const strike = strikeOf(instrument)
  const step = ((hzOf(pitch) / strike.hz) * sampleRate) / rate
  const start = Math.round(at * rate)
  const length = Math.min((strike.samples.length - 1) / step, samples.length - start)
  for (let i = 0; i < length; i++) {
    const place = i * step
    const before = Math.floor(place)
    const value = strike.samples[before]!
    samples[start + i]! += volume * (value + (strike.samples[before + 1]! - value) * (place - before))
  }
}

/** The second at which the last note has faded out. */
export const endOf = (notes: readonly Note[]) =>
  Math.max(
    ...notes.map(([instrument, pitch, at]) => {
      const { hz, samples } = strikeOf(instrument)
      return at + ((samples.length / sampleRate) * hz) / hzOf(pitch)
    }),
  )

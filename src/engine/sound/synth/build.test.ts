/*
 * Calculates every effect and every piece of music and examines the samples themselves, without an
 * audio device. Effects are checked for their peak and their quiet edges, pieces for the length of
 * their melodies, their peak and the seam of the loop.
 */
import { describe, expect, it } from 'vitest'
import { effects } from '../effects/effects'
import { pieces } from '../music/pieces'
import { buildEffect } from './buildEffect'
import { buildMusic } from './buildMusic'

/** The loudest sample. It is NaN if one of the samples is. */
const peakOf = (samples: Float32Array) => samples.reduce((peak, value) => Math.max(peak, Math.abs(value)), 0)

it.each(Object.entries(effects))('%s has the right volume, and does not click at its beginning or end', (_, effect) => {
  const { channels, sampleRate } = buildEffect(effect)
  const samples = channels[0]!
  expect(peakOf(samples)).toBeCloseTo(effect.level, 4)
  expect(peakOf(samples.subarray(0, 5))).toBeLessThan(0.05 * effect.level)
  // These are the last 2 milliseconds, where `damping` or the notes' own fading must have come
  // close to zero.
  expect(peakOf(samples.subarray(-0.002 * sampleRate))).toBeLessThan(0.05 * effect.level)
})

describe.each(Object.entries(pieces))('%s', (_, piece) => {
  const { channels } = buildMusic(piece)

  it('every melody has as many bars as there are chords', () => {
    for (const melody of Object.values(piece.melodies)) {
      expect(melody.trim().split('\n')).toHaveLength(piece.chords.length)
      expect(melody.trim().split(/\s+/)).toHaveLength(8 * piece.chords.length)
    }
  })

  it('is quieter than the effects, and its end fits its beginning', () => {
    for (const samples of channels) {
      expect(peakOf(samples)).toBeLessThanOrEqual(0.3001)
      // Index 0 has no sample before it, so the last one is used: this is the jump when the piece
      // starts again.
      const steps = samples.map((value, i) => value - (samples[i - 1] ?? samples.at(-1)!))
      expect(Math.abs(steps[0]!)).toBeLessThan(peakOf(steps.subarray(1)))
    }
  })
})

import { describe, expect, it } from 'vitest'
import { effects } from '../effects/effects'
import { pieces } from '../music/pieces'
import { buildEffect } from './buildEffect'
import { buildMusic } from './buildMusic'

/** The loudest sample. It is NaN if one of the samples is. */
const peakOf = (samples: Float32Array) => samples.reduce((peak, value) => Math.max(peak, Math.abs(value)), 0)

it.each(Object.entries(effects))('%s is as loud as its family, begins and ends without a click', (_, effect) => {
  const { channels, sampleRate } = buildEffect(effect)
  const samples = channels[0]!
  expect(peakOf(samples)).toBeCloseTo(effect.level, 4)
  expect(peakOf(samples.subarray(0, 5))).toBeLessThan(0.05 * effect.level)
  expect(peakOf(samples.subarray(-0.002 * sampleRate))).toBeLessThan(0.05 * effect.level)
})

describe.each(Object.entries(pieces))('%s', (_, piece) => {
  const { channels } = buildMusic(piece)

  it('has as many bars in every melody as it has chords', () => {
    for (const melody of Object.values(piece.melodies)) {
      expect(melody.trim().split('\n')).toHaveLength(piece.chords.length)
      expect(melody.trim().split(/\s+/)).toHaveLength(8 * piece.chords.length)
    }
  })

  it('stays below the effects, and its end runs into its beginning', () => {
    for (const samples of channels) {
      expect(peakOf(samples)).toBeLessThanOrEqual(0.3001)
      const steps = samples.map((value, i) => value - (samples[i - 1] ?? samples.at(-1)!))
      expect(Math.abs(steps[0]!)).toBeLessThan(peakOf(steps.subarray(1)))
    }
  })
})

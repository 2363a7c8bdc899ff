import { type Piece, stepsPerBar } from '../music/pieces'
import { echo } from './echo'
import type { Instrument } from './instruments'
import { scale } from './samples'
import { hzOf, type Pitch, play } from './score'

/** The music has no tones above half this rate, and the low rate halves the memory. */
const sampleRate = 22_050

const level = 0.3

/** Seconds. What still sounds after the last bar is added to the beginning, because the piece loops. */
const tail = 3

const loudness: Partial<Record<Instrument, number>> = { marimba: 0.5, bell: 0.14, wood: 0.1 }
const padLoudness = 0.05
const echoLoudness = 0.03

const readMelody = (text: string) =>
  text
    .trim()
    .split(/\s+/)
    .map(token => (token === '-' ? null : (token as Pitch)))

/** Calculates one round of a piece, in stereo. Its end fits its beginning. */
export function buildMusic({ secondsPerStep, chords, melodies }: Piece) {
  const bar = secondsPerStep * stepsPerBar
  const length = Math.round(bar * chords.length * sampleRate)
  const dry = new Float32Array(length + tail * sampleRate)
  for (const [instrument, melody] of Object.entries(melodies) as [Instrument, string][]) {
    readMelody(melody).forEach((pitch, step) => {
      const accent = step % stepsPerBar === 0 ? 1 : 0.75
      if (pitch) play([instrument, pitch, step * secondsPerStep, loudness[instrument]! * accent], dry, sampleRate)
    })
  }
  chords.forEach((chord, i) => {
    for (const pitch of readMelody(chord)) hold(hzOf(pitch!), i * bar, bar, dry)
  })
  const channels = [0, 0.0005].map(farther => {
    const answer = echo(dry, sampleRate, farther)
    const round = new Float32Array(length)
    for (let i = 0; i < dry.length; i++) round[i % length]! += dry[i]! + answer[i]! * echoLoudness
    return round
  })
  scale(channels, level)
  return { sampleRate, channels }
}

/** Two soft voices, a little out of tune. They grow louder into the bar and fade into the next one. */
function hold(hz: number, at: number, seconds: number, samples: Float32Array) {
  const swell = seconds * 0.4
  const start = Math.round(at * sampleRate)
  for (const voice of [hz * 0.997, hz * 1.003]) {
    const turn = (2 * Math.PI * voice) / sampleRate
    for (let i = 0; i < (seconds + swell) * sampleRate; i++) {
      const time = i / sampleRate
      const strength = Math.min(time / swell, 1, (seconds + swell - time) / swell)
      samples[start + i]! += padLoudness * strength * (Math.sin(i * turn) + Math.sin(3 * i * turn) / 9)
    }
  }
}

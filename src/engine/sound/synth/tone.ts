import './noDevice'
import { ZZFX } from 'zzfx'

/** Samples in a second. */
export const { sampleRate } = ZZFX

/** One oscillator from its strike until it has died away. */
export interface Tone {
  hz: number
  seconds: number
  volume?: number
  /** Seconds until it is at its loudest; left out, it is struck with a soft mallet. */
  swell?: number
  /** Hz that the pitch moves in a second. */
  slide?: number
  /** 0 is pure, 1 and more is breath. */
  noise?: number
  /** Hz; keeps what lies below. */
  lowPass?: number
  /** Hz; keeps what lies above. */
  highPass?: number
}

/** Struck wood and metal lose most of their force early: this much of the time leaves this much of the volume. */
const early = 0.3
const rest = 0.3

export function buildTone({ hz, seconds, volume = 1, swell = 0.002, slide, noise, lowPass, highPass }: Tone) {
  const ringing = seconds - swell
  const parameters = {
    volume,
    randomness: 0,
    hz,
    attack: swell,
    sustain: 0,
    release: ringing * (1 - early),
    shape: 0,
    shapeCurve: 1,
    slide: slide && slide / 500,
    deltaSlide: 0,
    pitchJump: 0,
    pitchJumpTime: 0,
    repeatTime: 0,
    noise,
    modulation: 0,
    bitCrush: 0,
    delay: 0,
    sustainVolume: rest,
    decay: ringing * early,
    tremolo: 0,
    // The synthesiser takes half the frequency; a negative one keeps the lower side.
    filter: (highPass ?? -(lowPass ?? 0)) / 2,
  }
  return ZZFX.buildSamples(...Object.values(parameters))
}

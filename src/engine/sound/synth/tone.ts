import './noDevice'
import { ZZFX } from 'zzfx'

/** Number of samples in a second. */
export const { sampleRate } = ZZFX

/** One tone, from its beginning until it has faded out. */
export interface Tone {
  hz: number
  seconds: number
  volume?: number
  /** Seconds until it is loudest. Without it, the tone begins like the stroke of a soft mallet. */
  swell?: number
  /** Change of the frequency, in Hz per second. */
  slide?: number
  /** 0 is a clean tone; from 1 on it is mostly noise. */
  noise?: number
  /** In Hz. Only lower tones remain. */
  lowPass?: number
  /** In Hz. Only higher tones remain. */
  highPass?: number
}

/**
 * Struck wood and metal get quiet fast at first: after this share of the time, only this share of the volume is left.
 */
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
    // The synthesiser expects half the frequency. A negative number keeps the lower tones.
    filter: (highPass ?? -(lowPass ?? 0)) / 2,
  }
  return ZZFX.buildSamples(...Object.values(parameters))
}

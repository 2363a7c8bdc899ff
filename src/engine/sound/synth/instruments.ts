import { scale } from './samples'
import { buildTone, type Tone } from './tone'

/** Each instrument is made of tones. The first one decides the pitch, the others only the colour of the sound. */
const instruments = {
  blip: [{ hz: 660, seconds: 0.06 }],
  /** A short tone that falls to 440 Hz. */
  drop: [{ hz: 660, seconds: 0.07, slide: -3300 }],
  marimba: [
    { hz: 880, seconds: 0.32 },
    { hz: 3470, seconds: 0.06, volume: 0.22 },
    { hz: 8100, seconds: 0.012, volume: 0.08 },
  ],
  bell: [
    { hz: 1760, seconds: 0.36 },
    { hz: 3540, seconds: 0.22, volume: 0.22 },
    { hz: 4860, seconds: 0.1, volume: 0.1 },
  ],
  wood: [
    { hz: 900, seconds: 0.045, slide: -2000 },
    { hz: 2250, seconds: 0.02, volume: 0.35, noise: 0.2 },
  ],
  /** A low tone. Its overtone can be heard on small speakers, too. */
  knock: [
    { hz: 110, seconds: 0.11, slide: -150 },
    { hz: 330, seconds: 0.07, volume: 0.45, slide: -600 },
    { hz: 700, seconds: 0.012, volume: 0.3, noise: 0.5 },
  ],
  chip: [
    { hz: 1800, seconds: 0.05, noise: 0.4, lowPass: 4200 },
    { hz: 700, seconds: 0.02, volume: 0.4 },
  ],
  /** Paper that slides over cloth. */
  slip: [{ hz: 2600, seconds: 0.07, swell: 0.025, noise: 6, slide: -20000, lowPass: 5200 }],
} satisfies Record<string, readonly [Tone, ...Tone[]]>

export type Instrument = keyof typeof instruments

export interface Strike {
  hz: number
  samples: Float32Array
}

const built = new Map<Instrument, Strike>()

/** One stroke of the instrument at full volume. For other pitches it is played faster or slower. */
export function strikeOf(name: Instrument): Strike {
  const known = built.get(name)
  if (known) return known
  const tones = instruments[name].map(buildTone)
  const samples = new Float32Array(Math.max(...tones.map(tone => tone.length)))
  for (const tone of tones) for (let i = 0; i < tone.length; i++) samples[i]! += tone[i]!
  scale([samples], 1)
  const strike = { hz: instruments[name][0].hz, samples }
  built.set(name, strike)
  return strike
}

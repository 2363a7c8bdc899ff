import type { SoundName } from './audio'
import type { Built } from './synth/worker'

/** Calculates each sound once, in a worker, so that no frame of the game is late. */
export class Clips {
  private readonly ready = new Map<SoundName, AudioBuffer>()
  private readonly ordered = new Set<SoundName>()
  private readonly worker = new Worker(new URL('./synth/worker.ts', import.meta.url), { type: 'module' })

  constructor(onReady: (name: SoundName) => void) {
    this.worker.onmessage = ({ data }: MessageEvent<Built>) => {
      const { name, sampleRate, channels } = data
      const clip = new AudioBuffer({ numberOfChannels: channels.length, length: channels[0]!.length, sampleRate })
      for (const [channel, samples] of channels.entries()) clip.copyToChannel(samples, channel)
      this.ready.set(name, clip)
      onReady(name)
    }
  }

  /** Null until the sound is calculated. */
  get(name: SoundName): AudioBuffer | null {
    if (!this.ordered.has(name)) this.worker.postMessage(name)
    this.ordered.add(name)
    return this.ready.get(name) ?? null
  }
}

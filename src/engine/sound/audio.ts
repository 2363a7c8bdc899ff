import { reachPage } from '../device/http'
import { afterMs } from '../wallclock'
import type { EffectName } from './effects/effects'
import type { MusicName } from './music/pieces'

export type { EffectName, MusicName }
export type SoundName = EffectName | MusicName

/** One sound that is played. */
export interface Sound {
  readonly clip: SoundName
  readonly loop: boolean
  /** 0 is silent, 1 is the sound's own volume. */
  readonly gain: number
  /** Called when the sound has ended by itself. */
  ended?(): void
}

/** Plays the sounds. It is loaded later than the rest. */
export interface Speaker {
  play(sound: Sound): void
  /** Call it when the sound's `gain` has changed. */
  tune(sound: Sound): void
  stop(sound: Sound): void
}

const touches = ['pointerdown', 'pointerup', 'touchend', 'keydown']

/** Milliseconds. Starting the audio device stops the page for a moment, so the pressed button is drawn first. */
const untilPressIsSeen = 30

/** Plays all sounds of the client. While the speaker is not loaded, short sounds are dropped and music waits. */
class Sounds {
  private context: AudioContext | null = null
  private speaker: Speaker | null = null
  private isLoading = false
  /** True after `open`: from then on a touch may start the audio device. */
  private isOpen = false
  private isWanted = false
  private readonly waiting = new Set<Sound>()
  private readonly effects = new Set<Sound>()

  /**
   * Allows sound from the player's next touch on. The audio device and the speaker are loaded only when a sound is
   * wanted.
   */
  open() {
    if (!('AudioContext' in globalThis)) return
    this.isOpen = true
    for (const touch of touches) addEventListener(touch, () => this.wake(), { capture: true, passive: true })
  }

  connect(speaker: Speaker) {
    this.speaker = speaker
    for (const sound of this.waiting) speaker.play(sound)
    this.waiting.clear()
  }

  play(sound: Sound) {
    if (this.speaker) return this.speaker.play(sound)
    if (sound.loop) this.waiting.add(sound)
    else sound.ended?.()
    this.isWanted = true
    if (this.isOpen && navigator.userActivation?.isActive) this.wake()
  }

  tune(sound: Sound) {
    this.speaker?.tune(sound)
  }

  stop(sound: Sound) {
    this.waiting.delete(sound)
    this.speaker?.stop(sound)
  }

  /** Plays a short sound once. Others continue. */
  playEffect(clip: EffectName, volume = 1) {
    const sound = { clip, loop: false, gain: volume, ended: () => this.effects.delete(sound) }
    this.effects.add(sound)
    this.play(sound)
  }

  stopEffects() {
    for (const sound of this.effects) this.stop(sound)
    this.effects.clear()
  }

  /** Browsers start the audio device only during a touch. A phone also stops it, for example for a call. */
  private wake() {
    if (this.context && this.context.state !== 'running') this.context.resume().catch(() => {})
    if (this.isWanted && !this.speaker && !this.isLoading) void this.load()
  }

  private async load() {
    this.isLoading = true
    try {
      await new Promise<void>(seen => afterMs(untilPressIsSeen, seen))
      this.context ??= new AudioContext()
      await reachPage()
      const { WebSpeaker } = await import('./speaker')
      this.connect(new WebSpeaker(this.context))
    } catch {
      // The game continues without sound. The next touch tries again.
    }
    this.isLoading = false
  }
}

export const audio = new Sounds()

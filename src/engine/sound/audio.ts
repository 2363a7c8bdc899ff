import { reachPage } from '../device/http'
import { after } from '../wallclock'
import type { EffectName } from './effects/effects'
import type { MusicName } from './music/pieces'

export type { EffectName, MusicName }
export type SoundName = EffectName | MusicName

/** One sound on its way to the speaker. */
export interface Sound {
  readonly clip: SoundName
  readonly loop: boolean
  /** 0 is silent, 1 the clip's own level. */
  readonly gain: number
  /** It has died away by itself. */
  ended?(): void
}

/** What makes sounds heard. */
export interface Speaker {
  play(sound: Sound): void
  /** Follows the sound's gain. */
  tune(sound: Sound): void
  stop(sound: Sound): void
}

const touches = ['pointerdown', 'pointerup', 'touchend', 'keydown']

/** Opening the audio device holds the page up for a moment. The pressed look is drawn first, and the finger still down. */
const untilPressIsSeen = 30

/** Everything that is heard goes through here. Where there is no speaker yet, short sounds are lost and loops wait. */
class Sounds {
  private context: AudioContext | null = null
  private speaker: Speaker | null = null
  private isLoading = false
  /** After `open` a touch may start the device; who has switched all sounds off never needs it. */
  private isOpen = false
  private isWanted = false
  private readonly waiting = new Set<Sound>()
  private readonly effects = new Set<Sound>()

  /** From the player's first touch on there is sound, if any is wanted. What makes it is fetched then. */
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

  /** Plays once, over whatever else is heard. */
  playEffect(clip: EffectName, volume = 1) {
    const sound = { clip, loop: false, gain: volume, ended: () => this.effects.delete(sound) }
    this.effects.add(sound)
    this.play(sound)
  }

  stopEffects() {
    for (const sound of this.effects) this.stop(sound)
    this.effects.clear()
  }

  /** Browsers start the device only from within a touch. A phone also stops it, for a call for instance. */
  private wake() {
    if (this.context && this.context.state !== 'running') this.context.resume().catch(() => {})
    if (this.isWanted && !this.speaker && !this.isLoading) void this.load()
  }

  private async load() {
    this.isLoading = true
    try {
      await new Promise<void>(seen => after(untilPressIsSeen, seen))
      this.context ??= new AudioContext()
      await reachPage()
      const { WebSpeaker } = await import('./speaker')
      this.connect(new WebSpeaker(this.context))
    } catch {
      // The game goes on without sound, and the next touch tries again.
    }
    this.isLoading = false
  }
}

export const audio = new Sounds()

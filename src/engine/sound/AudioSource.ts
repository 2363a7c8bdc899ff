import { Component } from '../component'
import { audio, type Sound, type SoundName } from './audio'

export interface AudioSourceProps {
  clip: SoundName
  loop?: boolean
  /** 1 is the sound's own volume. */
  volume?: number
  playOnLoad?: boolean
}

/** A sound that belongs to a node. It is silent while the node is hidden, and stops when the node is destroyed. */
export class AudioSource extends Component implements Sound {
  clip: SoundName
  loop: boolean
  private loudness: number
  private isMuted = false
  private isHeard = false
  /** True when it must start as soon as the node is shown. */
  private isDue: boolean

  constructor({ clip, loop = false, volume = 1, playOnLoad = false }: AudioSourceProps) {
    super()
    this.clip = clip
    this.loop = loop
    this.loudness = volume
    this.isDue = playOnLoad
  }

  /** Plays from the beginning. */
  play() {
    this.isDue = this.loop && !this.activeInTree
    if (!this.activeInTree) return
    this.isHeard = true
    audio.play(this)
  }

  stop() {
    this.isDue = false
    if (!this.isHeard) return
    this.isHeard = false
    audio.stop(this)
  }

  get isPlaying() {
    return this.isHeard || this.isDue
  }

  get volume() {
    return this.loudness
  }
  set volume(volume: number) {
    this.loudness = volume
    audio.tune(this)
  }

  /** A muted sound continues without being heard. */
  get mute() {
    return this.isMuted
  }
  set mute(mute: boolean) {
    this.isMuted = mute
    audio.tune(this)
  }

  get gain() {
    return this.isMuted ? 0 : this.loudness
  }

  ended() {
    this.isHeard = false
  }

  protected override onEnable() {
    if (this.isDue) this.play()
  }

  protected override onDisable() {
    const goesOn = this.loop && this.isPlaying
    this.stop()
    this.isDue = goesOn
  }

  protected override onDestroy() {
    this.stop()
  }
}

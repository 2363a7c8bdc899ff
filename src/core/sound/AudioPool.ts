import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { AudioSource, type AudioSourceProps } from '#engine/sound/AudioSource'
import { AudioController, type SoundPool } from './AudioController'

export interface PoolTable<Slot extends string = string> {
  /** The music stands in `musicBackground`. */
  readonly slots: Readonly<Record<Slot, AudioSourceProps>>
  /** The slot that answers a key. */
  readonly keys: Readonly<Partial<Record<string, NoInfer<Slot>>>>
  /** What the sound switch mutes. */
  readonly muted: readonly NoInfer<Slot>[]
  /** Without a sound in this slot, the sound switch does nothing. */
  readonly guard?: NoInfer<Slot>
  /** The sound switch is the table's only one, so the music follows it, too. */
  readonly soundDrivesMusic?: boolean
  /** The music runs from the window's opening on, and its switch only mutes it. */
  readonly musicRuns?: boolean
}

/** The sounds of a game window, which puts one pool on its node. */
export class AudioPool<Slot extends string = string> extends Component implements SoundPool {
  private readonly sources = new Map<string, AudioSource>()
  /** What the window's music switch says, if it has one. */
  private musicSwitch: boolean | null = null

  /** A window may bring sounds of its own, or leave a slot empty. */
  constructor(
    private readonly table: PoolTable<Slot>,
    own: Partial<Record<Slot, AudioSourceProps | null>> = {},
  ) {
    super()
    for (const [slot, props] of Object.entries({ ...table.slots, ...own })) {
      if (props) this.sources.set(slot, new AudioSource(props as AudioSourceProps))
    }
  }

  protected override onLoad() {
    for (const source of this.sources.values()) this.node.attach(source)
    AudioController.setAudioPool(this)
  }

  getAudioClip(key: string): AudioSource | null {
    const slot = this.table.keys[key]
    return (slot && this.sources.get(slot)) ?? null
  }

  enableSound(on: boolean) {
    const { guard, muted, soundDrivesMusic } = this.table
    if (guard && !this.sources.has(guard)) return
    for (const slot of muted) this.mute(slot, !on)
    // Sound that comes back brings no music to a player who has switched it off.
    if (soundDrivesMusic) this.switchMusic(on && (this.musicSwitch ?? Tool.getItem('@Music') !== 'false'))
  }

  enableMusic(on: boolean) {
    this.musicSwitch = on
    this.switchMusic(on)
  }

  private switchMusic(on: boolean) {
    const music = this.sources.get('musicBackground')
    if (!music) return
    if (this.table.musicRuns) music.mute = !on
    else if (!on) music.stop()
    else if (!music.isPlaying) music.play()
  }

  private mute(slot: Slot, mute: boolean) {
    const source = this.sources.get(slot)
    if (source) source.mute = mute
  }
}

import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { AudioSource, type AudioSourceProps } from '#engine/sound/AudioSource'
import { AudioController, type SoundPool } from './AudioController'

export interface PoolTable<Slot extends string = string> {
  /** All sounds by their names. The music must be called `musicBackground`. */
  readonly slots: Readonly<Record<Slot, AudioSourceProps>>
  /** Which sound is played for each key. */
  readonly keys: Readonly<Partial<Record<string, NoInfer<Slot>>>>
  /** The sounds that the sound switch makes silent. Without it, these are all but the music. */
  readonly muted?: readonly NoInfer<Slot>[]
  /** If the pool has no sound with this name, the sound switch does nothing. */
  readonly guard?: NoInfer<Slot>
  /** True when the game has only one switch: then it also controls the music. */
  readonly soundDrivesMusic?: boolean
  /** True when the music starts with the window. Its switch then only makes it silent and does not stop it. */
  readonly musicRuns?: boolean
}

const music = 'musicBackground'

/** The sounds of a game. Put one pool on the node of its window. */
export class AudioPool<Slot extends string = string> extends Component implements SoundPool {
  private readonly sources = new Map<string, AudioSource>()

  /** `own` replaces sounds of the table. Null removes one. */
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
    for (const [slot, source] of this.sources)
      if (muted ? muted.includes(slot as Slot) : slot !== music) source.mute = !on
    // If the player has switched off the music, it stays off.
    if (soundDrivesMusic) this.enableMusic(on && Tool.getItem('@Music') !== 'false')
  }

  enableMusic(on: boolean) {
    const source = this.sources.get(music)
    if (!source) return
    if (this.table.musicRuns) source.mute = !on
    else if (!on) source.stop()
    else if (!source.isPlaying) source.play()
  }
}

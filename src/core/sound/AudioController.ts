import { ViewHolder } from '#core/controllers/ViewHolder'
import { Tool } from '#core/tool'
import type { AudioSource } from '#engine/sound/AudioSource'

/** The sounds of the open game. */
export interface SoundPool {
  readonly alive: boolean
  enableSound(on: boolean): void
  enableMusic(on: boolean): void
  /** Null when the game has no sound for this key. */
  getAudioClip(key: string): AudioSource | null
}

/** Plays the sounds of the open game. The keys are those of `AudioTypes`, or the game's own. */
class GameSounds {
  private readonly pool = new ViewHolder<SoundPool>()
  private sound = false
  private music = false

  /** A game brings its sounds when it opens. From then on they follow the player's two stored switches. */
  setAudioPool(pool: SoundPool) {
    this.pool.set(pool)
    this.enableSound(Tool.getItem('@Sound') === 'true')
    this.enableMusic(Tool.getItem('@Music') === 'true')
  }

  playSound(key: string) {
    if (this.sound) this.pool.get()?.getAudioClip(key)?.play()
  }

  stopSound(key: string) {
    if (this.sound) this.pool.get()?.getAudioClip(key)?.stop()
  }

  playMusic(key: string) {
    if (this.music) this.pool.get()?.getAudioClip(key)?.play()
  }

  stopMusic(key: string) {
    if (this.music) this.pool.get()?.getAudioClip(key)?.stop()
  }

  enableSound(on: boolean) {
    this.sound = on
    this.pool.get()?.enableSound(on)
  }

  enableMusic(on: boolean) {
    this.music = on
    this.pool.get()?.enableMusic(on)
  }
}

export const AudioController = new GameSounds()

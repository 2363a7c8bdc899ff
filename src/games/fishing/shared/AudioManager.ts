/*
 * Plays the game's effects and one piece of music, following the switches in `Configs`. A
 * broadcast about changed switches makes it adjust what is already playing.
 */
import { audio, type EffectName, type MusicName, type Sound } from '#engine/sound/audio'
import { Broadcast, BroadcastReceiver } from './BroadcastReceiver'
import { Configs } from './Configs'

/**
 * The sounds of the fishing game. It has its own switches. Music that is switched off continues without being heard.
 */
class Manager {
  /**
   * The receiver drops listeners whose target is not alive, so this must stay true.
   */
  readonly alive = true
  private music: Sound | null = null

  constructor() {
    BroadcastReceiver.register(Broadcast.ON_AUDIO_CHANGED, () => this.follow(), this)
  }

  playEffect(clip: EffectName, volume = 1) {
    if (Configs.App.IsSound && volume > 0) audio.playEffect(clip, volume)
  }

  playBackgroundMusic(clip: MusicName, loop = true, volume = 1) {
    this.stopBackgroundMusic()
    this.music = {
      clip,
      loop,
      // A getter, so that the switch is read again on each access and not fixed when the music
      // starts.
      get gain() {
        return Configs.App.IsMusic ? volume : 0
      },
    }
    audio.play(this.music)
  }

  stopBackgroundMusic() {
    if (this.music) audio.stop(this.music)
    this.music = null
  }

  private follow() {
    if (this.music) audio.tune(this.music)
    if (!Configs.App.IsSound) audio.stopEffects()
  }
}

export const AudioManager = new Manager()

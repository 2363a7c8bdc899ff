import { Emitter } from '#core/kit/play/Emitter'
import { audio, type EffectName, type MusicName, type Sound } from '#engine/sound/audio'

export type SoundSwitch = 'IsSound' | 'IsMusic'

/**
 * The sounds of the fishing game. It has its own switches, which are on again after the next start. Music that is
 * switched off continues without being heard.
 */
class Manager extends Emitter<{ ON_AUDIO_CHANGED: [] }> {
  private readonly isOn = { IsSound: true, IsMusic: true }
  private music: Sound | null = null

  get IsSound() {
    return this.isOn.IsSound
  }

  get IsMusic() {
    return this.isOn.IsMusic
  }

  toggle(name: SoundSwitch) {
    this.isOn[name] = !this.isOn[name]
    if (this.music) audio.tune(this.music)
    if (!this.IsSound) audio.stopEffects()
    this.emit('ON_AUDIO_CHANGED')
  }

  playEffect(clip: EffectName, volume = 1) {
    if (this.IsSound && volume > 0) audio.playEffect(clip, volume)
  }

  playBackgroundMusic(clip: MusicName, loop = true, volume = 1) {
    this.stopBackgroundMusic()
    const { isOn } = this
    this.music = {
      clip,
      loop,
      get gain() {
        return isOn.IsMusic ? volume : 0
      },
    }
    audio.play(this.music)
  }

  stopBackgroundMusic() {
    if (this.music) audio.stop(this.music)
    this.music = null
  }
}

export const AudioManager = new Manager()

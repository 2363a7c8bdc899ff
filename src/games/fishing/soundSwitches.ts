import { IconButton } from '#engine/widgets/iconButton'
import { AudioManager, type SoundSwitch } from './AudioManager'

const looks = {
  IsSound: { caption: 'Âm thanh', on: 'fishing-sound-on', off: 'fishing-sound-off' },
  IsMusic: { caption: 'Nhạc nền', on: 'fishing-music-on', off: 'fishing-music-off' },
} as const

class SwitchButton extends IconButton {
  constructor(name: SoundSwitch) {
    const { caption, on, off } = looks[name]
    super({ face: 'icon-button', icon: on, caption, press: () => AudioManager.toggle(name) })
    const show = () => {
      this.frame = AudioManager[name] ? on : off
    }
    this.addCleanup(AudioManager.on('ON_AUDIO_CHANGED', show))
    show()
  }
}

/** The switches for sound and music. They stand in several places and always show the same. */
export const soundSwitches = () => [new SwitchButton('IsSound'), new SwitchButton('IsMusic')]

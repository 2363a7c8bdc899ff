import { type IconButton, iconButton } from '#engine/widgets/iconButton'
import { Broadcast, BroadcastReceiver } from './shared/BroadcastReceiver'
import { Configs } from './shared/Configs'

const switches = {
  IsSound: { caption: 'Âm thanh', on: 'fishing-sound-on', off: 'fishing-sound-off' },
  IsMusic: { caption: 'Nhạc nền', on: 'fishing-music-on', off: 'fishing-music-off' },
} as const

/** The switches for sound and music. They stand in several places and always show the same. */
export const soundSwitches = (): IconButton[] =>
  (['IsSound', 'IsMusic'] as const).map(name => {
    const { caption, on, off } = switches[name]
    const button = iconButton({
      face: 'icon-button',
      icon: on,
      caption,
      press: () => {
        Configs.App[name] = !Configs.App[name]
        BroadcastReceiver.send(Broadcast.ON_AUDIO_CHANGED)
      },
    })
    const show = () => {
      button.frame = Configs.App[name] ? on : off
    }
    BroadcastReceiver.register(Broadcast.ON_AUDIO_CHANGED, show, button)
    show()
    return button
  })

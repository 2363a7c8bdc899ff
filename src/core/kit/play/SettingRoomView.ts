import { AudioController } from '#core/sound/AudioController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { type SettingLink, settingLayout } from './settingLayout'

const isOn = (key: '@Sound' | '@Music') => Tool.getItem(key) === 'true'

/** The settings of a game: its sounds, and buttons for its lists and rules. */
export class SettingRoomView extends Component {
  private readonly ui

  constructor(links: readonly SettingLink[]) {
    super()
    this.ui = settingLayout(links)
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui } = this
    ui.sound.checked = isOn('@Sound')
    ui.music.checked = isOn('@Music')
    ui.sound.onChange = on => this.soundClicked(on)
    ui.music.onChange = on => this.musicClicked(on)
  }

  /** In some games the sound switch controls the music, too. Here the music has its own switch, and follows that one. */
  private soundClicked(on: boolean) {
    Tool.setItem('@Sound', on)
    AudioController.enableSound(on)
    AudioController.enableMusic(isOn('@Music'))
  }

  private musicClicked(on: boolean) {
    Tool.setItem('@Music', on)
    AudioController.enableMusic(on)
  }
}

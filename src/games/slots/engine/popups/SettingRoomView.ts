/*
 * Connects the settings window with the stored choices for sound and music, and its two other
 * buttons with the game's lists. A change is stored first and then passed to AudioController.
 */
import { AudioController } from '#core/sound/AudioController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { SlotGame } from '../SlotGame'
import { settingLayout } from './settingLayout'

/**
 * Anything but the text 'true' counts as off, also a missing item.
 */
const isOn = (key: string) => Tool.getItem(key) === 'true'

/** The sounds of the game, and the way to its lists. */
export class SettingRoomView extends Component {
  private readonly ui = settingLayout()

  constructor(private readonly game: SlotGame) {
    super()
    this.ui.window.node.attach(this)
  }

  protected override onLoad() {
    const { ui, game } = this
    // The switches get their stored values before onChange is set, so filling them in cannot run
    // the handlers.
    ui.sound.checked = isOn('@Sound')
    ui.music.checked = isOn('@Music')
    ui.sound.onChange = on => this.soundClicked(on)
    ui.music.onChange = on => this.musicClicked(on)
    ui.history.onPress = game.popups.createHistoryView
    ui.leaderBoard.onPress = game.popups.createTopView
  }

  private soundClicked(on: boolean) {
    Tool.setItem('@Sound', on)
    AudioController.enableSound(on)
  }

  private musicClicked(on: boolean) {
    Tool.setItem('@Music', on)
    AudioController.enableMusic(on)
  }
}

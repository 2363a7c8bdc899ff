/*
 * Places the buttons in two columns beside the table and connects them with the popups, the window
 * and the controller. Which buttons appear depends on the table's settings, and one button leads
 * to the other table. Two buttons are switches: one keeps its state in the controller, the other
 * in storage, and each redraws itself from there after a press. Destroying the view ends the
 * silence that the music switch may have put on the lobby.
 */
import type { GameId } from '#core/config/games'
import { LobbyController } from '#core/controllers/LobbyController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import type { FrameName } from '#engine/frames'
import { Node } from '#engine/node'
import { AudioSource } from '#engine/sound/AudioSource'
import { type IconButton, iconButton } from '#engine/widgets/iconButton'
import type { DiceController } from '../TaiXiuController'
import { taiXiu, taiXiuMd5 } from '../table'
import { at } from './places'

const step = 88
const first = 220

/** What the buttons can do with the window. */
export interface WindowParts {
  toggleChat(): void
  clickUIEventPH(): void
  /** Opens the other table, or brings it to the front. */
  openTable(id: GameId): void
}

/** The buttons beside the table. */
export class TaiXiuButtonView extends Component {
  private readonly bgMusic = new AudioSource({ clip: 'riverFair', loop: true })

  constructor(
    private readonly controller: DiceController,
    window: WindowParts,
  ) {
    super()
    const { popups, table } = controller
    // There are only two tables, so whatever is not the first one leads back to it.
    const other = table === taiXiu ? taiXiuMd5 : taiXiu
    const left = [
      this.button('icon-trophy', 'Top thắng lớn', popups.createTopView),
      this.button('icon-scroll', 'Lịch sử cược', popups.createHistoryView),
      this.button('icon-open-book', 'Hướng dẫn', popups.createHelpView),
      this.button('icon-speech-balloon', 'Trò chuyện', () => window.toggleChat()),
    ]
    // Every table gets five buttons here. The jackpot button opens a different popup for each kind
    // of table, and a table without music gets the MD5 rules in place of the switch.
    const right = [
      this.squeezeButton(),
      this.button('icon-crown', 'Lịch sử hũ', () => popups.show(table.jackpot ? 'x250' : 'jackpotHistory')),
      this.button('taixiu-dragon', 'Sự kiện rồng', () => window.clickUIEventPH()),
      table.music ? this.musicButton() : this.button('icon-shield', 'Luật MD5', () => popups.show('rule')),
      this.button('taixiu-roll-1', other.title, () => window.openTable(other.id)),
    ]
    const column = (x: number, buttons: readonly IconButton[]) => {
      // The buttons stand 88 apart, starting at 220: 220, 308, 396, 484 and 572.
      for (const [i, { node }] of buttons.entries()) Object.assign(node, at(x, first + i * step))
      return buttons
    }
    const graph = this.button('icon-bar-chart', 'Soi cầu', () => popups.show('graph'), null)
    Object.assign(graph.node, at(1230, 558))
    new Node({ children: [...column(50, left), ...column(1348, right), graph] }).attach(this)
  }

  private button(icon: FrameName, caption: string, press: () => void, face: FrameName | null = 'icon-button') {
    // Without a face the button is 44 wide instead of 68, and the icon keeps its size of 42.
    return iconButton({ face: face ?? undefined, icon, iconSize: 42, width: face ? 68 : 44, caption, press })
  }

  /**
   * Switches between two ways: the player uncovers the dice himself, or they are shown at once. It is off whenever the
   * window opens.
   */
  private squeezeButton() {
    const { controller } = this
    const nanClicked = () => {
      controller.setIsNan(!controller.getIsNan())
      // Reads the state back from the controller, so the button shows what is really set.
      button.isOff = !controller.getIsNan()
    }
    const button = this.button('taixiu-bowl-sign', 'Nặn', nanClicked)
    // The controller may still hold the choice from an earlier window, so it is reset together
    // with the button.
    controller.setIsNan(false)
    button.isOff = true
    return button
  }

  private musicButton() {
    const button = this.button('icon-headphone', 'Nhạc', () => {
      // The new setting is stored first, because playMusic reads it back from storage.
      Tool.setItem('@Music', !isOn())
      playMusic()
    })
    // Storage gives back text, so the comparison is with 'true'. A missing setting counts as off.
    const isOn = () => Tool.getItem('@Music') === 'true'
    /** The window's music plays only while the lobby's music is off. */
    const playMusic = () => {
      button.isOff = !isOn()
      // The switch governs the lobby's music, too: off means that both are silent.
      LobbyController.silenceAudioBg(!isOn())
      if (isOn() && !LobbyController.checkOnAudioBg()) this.bgMusic.play()
      else this.bgMusic.stop()
    }
    // The source is attached before the first playMusic, which may start it at once.
    button.node.attach(this.bgMusic)
    playMusic()
    // Only the silence is lifted. The stored setting stays for the next time the window opens.
    this.addCleanup(() => LobbyController.silenceAudioBg(false))
    return button
  }
}

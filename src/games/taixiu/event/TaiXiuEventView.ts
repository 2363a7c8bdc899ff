/*
 * Shows a player's winning and losing streaks as two counts around a row of balls. The controller,
 * to which the view adds itself on loading, supplies the numbers, and streakOf decides which
 * streak counts and how many balls it lights. The panel's visibility depends both on the event
 * being active and on the player's own switch. A press leads a logged-in player to the streaks
 * view.
 */
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import { Tool } from '#core/tool'
import { Component } from '#engine/component'
import { backOut } from '#engine/ease'
import { numberedFrame } from '#engine/frames'
import { row } from '#engine/layout'
import { Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { colour } from '#engine/widgets/colours'
import { iconButton } from '#engine/widgets/iconButton'
import { Picture, picture } from '#engine/widgets/picture'
import { richText } from '#engine/widgets/richText'
import type { DiceController, DiceView } from '../TaiXiuController'
import { ballCount, type StreakKind, streakOf } from './streak'

const size = { width: 420, height: 54 }
/** The tab of the streaks in the event centre. */
const streakTab = '4'

/** Shows how near the player is to summoning the dragon. He must win or lose many sessions in a row. */
export class TaiXiuEventView extends Component implements DiceView {
  private readonly dragon = picture('taixiu-dragon', { width: 40, height: 40 })
  private readonly counts = { win: richText({ size: 20 }), lose: richText({ size: 20 }) }
  private readonly balls = Array.from({ length: ballCount }, () => new Picture({ width: 22, height: 22 }))
  /**
   * Only this inner node is switched on and off. The outer node keeps its size, so the layout
   * around it does not move.
   */
  private readonly panel: Node
  /**
   * The number of lit balls after the last update, kept to notice a rise.
   */
  private lit = 0
  /** False when the player has switched it off. */
  private isShowDragon = true

  constructor(private readonly controller: DiceController) {
    super()
    const content = row({ gap: 7 }, [
      this.dragon,
      this.counts.win,
      row({ gap: 2 }, this.balls),
      this.counts.lose,
      picture('sign-right', { width: 16, height: 16, tint: colour.mist }),
    ])
    const press = () => this.openEventClicked()
    const face = iconButton({ ...size, face: 'taixiu-plate-54', caption: 'Dây thắng, dây thua', press })
    face.node.add(content)
    this.panel = new Node({ ...size, active: false, children: [face] })
    new Node({ ...size, children: [this.panel] }).attach(this)
    // Gives the texts and balls their first content. Zero balls is no rise, so the dragon does not
    // move.
    this.setUserCord(0, 0)
  }

  protected override onLoad() {
    this.addCleanup(this.controller.add(this))
  }

  clickUIEventPH() {
    // Turns round what can be seen now, and remembers it as the player's wish for later calls of
    // activeEventPH.
    this.isShowDragon = !this.panel.active
    this.panel.active = this.isShowDragon
  }

  activeEventPH(active: boolean) {
    // An active event does not bring the panel back if the player has switched it off.
    this.panel.active = active && this.isShowDragon
  }

  /**
   * Nine wins and no losses give the kind 'win' and floor(9 / 2) = 4 balls, so the first four are
   * lit and the other three are empty.
   */
  setUserCord(won: number, lost: number) {
    const { kind, balls: lit } = streakOf(won, lost)
    this.show('win', 'Thắng', won, kind)
    this.show('lose', 'Thua', lost, kind)
    for (const [i, ball] of this.balls.entries())
      ball.frame = kind && i < lit ? numberedFrame(`taixiu-ball-${kind}`, i + 1) : 'taixiu-ball-none'
    // The dragon moves only when the number of balls grows: going from 8 to 9 wins keeps 4 balls,
    // and the 10th win lights the fifth. A fall is stored as well, so the next rise counts from
    // there.
    if (lit > this.lit) this.greet()
    this.lit = lit
  }

  /**
   * The text is bright and bold only for the streak that lights the balls. With 3 wins and 2
   * losses, the losses stay pale.
   */
  private show(own: StreakKind, name: string, count: number, lit: StreakKind | null) {
    const shine = own === 'win' ? colour.gold300 : colour.azure300
    this.counts[own].pieces = [
      { text: `${name} ${count}`, colour: own === lit ? shine : colour.mist, bold: own === lit },
    ]
  }

  private greet() {
    const { node } = this.dragon
    // Ends a greeting that is still running, which would otherwise go on changing the scale.
    stopTweens(node)
    node.scale = 0.6
    tween(node).to({ scale: 1 }, 0.4, backOut)
  }

  private openEventClicked() {
    if (!LoginController.checkLogin()) return
    // The tab is stored before the view is created, so that it is already there when the view
    // starts.
    Tool.setItem('@startTabEvent', streakTab)
    LobbyController.createStreaksView()
  }
}

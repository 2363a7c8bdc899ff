import { Component } from '#engine/component'
import { backOut, sineInOut } from '#engine/ease'
import { everywhere, Node } from '#engine/node'
import { stopTweens, tween } from '#engine/tween'
import { EffectType } from './EffectType'
import { type WinPanel, winPanel, winPlate } from './winPanel'

export type WinPanels = Partial<Record<EffectType, WinPanel>>

/**
 * The portal's usual panels for three kinds of wins. A game can use its own. `opening` is how long the jackpot is
 * announced before its amount counts, in seconds.
 */
export const usualWins = ({ opening = 0 } = {}): WinPanels => ({
  JACKPOT: winPanel({ title: 'NỔ HŨ', light: '#ff9a3a', size: 120, seconds: 3, opening }),
  BIG_WIN: winPanel({ title: 'THẮNG LỚN', light: '#ffc94d', size: 96, seconds: 3 }),
  NORMAL_WIN: winPlate('THẮNG'),
})

const opening = 0.3
const turnOfRays = 12

/** Shows the win of a spin over the game, with an amount that counts up. A touch closes it. */
export class EffectViewBase extends Component {
  /** Called when the player has touched the panel. It is closed by then. */
  onContinue: () => void = () => {}

  constructor(private readonly panels: WinPanels = usualWins()) {
    super()
    const children = Object.values(panels).map(panel => panel.node)
    new Node({ pin: everywhere, active: false, children }).attach(this)
    for (const { cover } of Object.values(panels)) {
      if (!cover) continue
      cover.view.on('pointertap', () => this.continueClicked())
      Object.assign(cover.view, { accessible: true, accessibleType: 'button', accessibleTitle: 'Tiếp tục' })
    }
  }

  /**
   * `seconds` is how long the amount counts. Without it, and for every jackpot, the panel's own time is used. Returns
   * the time in seconds.
   */
  playEffect(type: EffectType, amount: number, seconds?: number) {
    const panel = this.panels[type]
    for (const other of Object.values(this.panels)) other.node.active = other === panel
    this.node.active = panel !== undefined
    if (!panel) return 0
    panel.amount.tweenValue(0, amount, type === EffectType.JACKPOT ? undefined : seconds)
    this.open(panel)
    return panel.amount.left
  }

  stopEffect() {
    this.node.active = false
  }

  private open({ heart, rays, particles }: WinPanel) {
    particles?.restart()
    stopTweens(heart)
    heart.scale = 0.5
    heart.opacity = 0
    tween(heart).to({ scale: 1, opacity: 255 }, opening, backOut)
    if (!rays) return
    stopTweens(rays)
    tween(rays).by({ angle: 360 }, turnOfRays).forever()
    tween(heart).wait(opening).to({ scale: 1.04 }, 0.8, sineInOut).to({ scale: 1 }, 0.8, sineInOut).forever()
  }

  private continueClicked() {
    this.stopEffect()
    this.onContinue()
  }
}

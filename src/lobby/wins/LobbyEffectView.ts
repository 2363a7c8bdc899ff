/*
 * Shows a banner for a jackpot win and takes it away after a fixed time. On load the view hands
 * itself to LobbyController, which can then call showFxWinJackpot. The banner field holds the one
 * that is on screen. The end of the animation, the close button, the next win and disabling the
 * view all remove it through forceDestroyEffect.
 */
import { NoteDepth } from '#core/config/layers'
import { PortalConfig } from '#core/config/portal'
import { type JackpotWin, LobbyController, type LobbyEffects } from '#core/controllers/LobbyController'
import { Tool } from '#core/tool'
import { announce } from '#engine/announce'
import { Component } from '#engine/component'
import { backOut, quadIn } from '#engine/ease'
import { Node } from '#engine/node'
import { tween } from '#engine/tween'
import { lobbyEffectItem, newsOf } from './LobbyEffectItem'

const opening = 0.22
const closing = 0.15

/** Shows every jackpot that somebody wins in the portal. A new one replaces the old one. */
export class LobbyEffectView extends Component implements LobbyEffects {
  private banner: Node | null = null

  constructor() {
    super()
    new Node({ name: 'wins', pin: { top: 190 } }).attach(this)
  }

  protected override onLoad() {
    this.node.z = NoteDepth.PORTAL_JACKPOT_EFFECT
    LobbyController.setLobbyEffectView(this)
  }

  protected override onDisable() {
    this.forceDestroyEffect()
  }

  showFxWinJackpot(win: JackpotWin) {
    // Runs before the check below, so even a win that is dropped removes the banner before it.
    this.forceDestroyEffect()
    // While the player is in a game, the news are dropped. They are not shown later either.
    if (!win.NickName || !this.activeInTree) return
    const { node: banner, coins } = lobbyEffectItem(win, () => this.forceDestroyEffect())
    this.banner = banner
    this.node.add(banner)
    coins.restart()
    announce(`${newsOf(win)} ${Tool.formatNumber(win.JackpotValue)}`)
    // The starting state of the animation: slightly small and invisible. Opacity runs from 0 to
    // 255.
    banner.scale = 0.8
    banner.opacity = 0
    // The wait is shortened by the opening, so fading begins exactly when the configured time is
    // over. With 10 seconds that is 0.22 + 9.78, and the banner is gone after 10.15.
    tween(banner)
      .to({ scale: 1, opacity: 255 }, opening, backOut)
      .wait(PortalConfig.TIME_SHOW_EFFECT_JACKPOT - opening)
      .to({ opacity: 0 }, closing, quadIn)
      .call(() => this.forceDestroyEffect())
  }

  /**
   * May be called at any time. Without a banner it does nothing, and clearing the field makes a
   * second call harmless.
   */
  forceDestroyEffect() {
    this.banner?.destroy()
    this.banner = null
  }
}

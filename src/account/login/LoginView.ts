import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { Component } from '#engine/component'
import { stopTweens, tween } from '#engine/tween'
import { ForgotPassView } from './ForgotPassView'
import { LoginOTPView } from './LoginOTPView'
import type { LoginPanelView } from './LoginPanelView'
import { loginWindow } from './layout'
import { NicknameView } from './NicknameView'
import { PasswordPanel } from './PasswordPanel'
import { RegisterView } from './RegisterView'

/** Seconds in which a new panel appears. */
const fade = 0.18

/** The window for signing in. It has several panels, and of those that are wanted it shows the uppermost. */
export class LoginView extends Component {
  /** From the lowest to the uppermost. */
  private readonly panels: readonly LoginPanelView[] = [
    new PasswordPanel(),
    new RegisterView(),
    new ForgotPassView(),
    new LoginOTPView(),
    new NicknameView(),
  ]
  private readonly window = loginWindow(this.panels)
  private shown: LoginPanelView | undefined

  constructor() {
    super()
    this.window.node.z = NoteDepth.LOGIN_VIEW
    this.window.node.attach(this)
    this.window.onClosed = () => LobbyController.destroyLoginView()
    for (const panel of this.panels) panel.onWanted = () => this.showUppermost()
  }

  protected override onLoad() {
    this.panels[0]?.show(true)
  }

  private showUppermost() {
    // The sign-in may end after the popup was closed.
    if (!this.alive) return
    const panel = this.panels.findLast(panel => panel.isWanted)
    if (panel === this.shown) return
    for (const other of this.panels) other.node.active = other === panel
    if (panel) this.window.title = panel.title
    if (panel && this.shown) {
      stopTweens(panel.node)
      panel.node.opacity = 0
      tween(panel.node).to({ opacity: 255 }, fade)
    }
    this.shown = panel
  }
}

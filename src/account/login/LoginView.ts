import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { Component } from '#engine/component'
import { ForgotPassView } from './ForgotPassView'
import { LoginOTPView } from './LoginOTPView'
import type { LoginPanelView } from './LoginPanelView'
import { loginWindow } from './layout'
import { NicknameView } from './NicknameView'
import { PasswordPanel } from './PasswordPanel'
import { RegisterView } from './RegisterView'

/** The one window for every way in: its panels lie on top of each other, and the uppermost wanted one shows. */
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
    const shown = this.panels.findLast(panel => panel.isWanted)
    if (shown) this.window.title = shown.title
    for (const panel of this.panels) panel.node.active = panel === shown
  }
}

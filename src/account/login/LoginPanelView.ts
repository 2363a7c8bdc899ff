import { LoginController, type LoginPanel } from '#core/controllers/LoginController'
import { Component } from '#engine/component'
import type { Node } from '#engine/node'

/** A page of the login popup, which shows the uppermost one that is wanted. */
export abstract class LoginPanelView extends Component implements LoginPanel {
  abstract readonly title: string
  private wanted = false
  /** Set by the popup that holds the panel. */
  onWanted: () => void = () => {}

  constructor(ui: { node: Node }) {
    super()
    ui.node.attach(this)
  }

  show(visible: boolean) {
    this.wanted = visible
    this.onWanted()
  }

  get isWanted() {
    return this.wanted
  }

  /** Back to the panel that every road starts from. */
  protected backClicked() {
    this.show(false)
    LoginController.showLogin(true)
  }
}

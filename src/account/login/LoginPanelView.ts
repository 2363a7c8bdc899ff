import { LoginController, type LoginPanel } from '#core/controllers/LoginController'
import { Component } from '#engine/component'
import { column } from '#engine/layout'
import type { Node } from '#engine/node'

/** A page of the login popup, which shows the uppermost one that is wanted. */
export abstract class LoginPanelView<Ui extends { node: Node } = { node: Node }>
  extends Component
  implements LoginPanel
{
  abstract readonly title: string
  private wanted = false
  private parts: Ui | null = null
  /** Set by the popup that holds the panel. */
  onWanted: () => void = () => {}

  constructor(private readonly layout: () => Ui) {
    super()
    column({}, []).attach(this)
  }

  /** Drawn when the panel first shows: most openings of the popup see one panel only. */
  protected get ui(): Ui {
    if (this.parts) return this.parts
    this.parts = this.layout()
    this.node.add(this.parts.node)
    return this.parts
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
    LoginController.showLogin(true)
    this.show(false)
  }
}

import { LoginController, type LoginPanel } from '#core/controllers/LoginController'
import { Component } from '#engine/component'
import { column } from '#engine/layout'
import type { Node } from '#engine/node'

/** A panel of the login popup. Several can be wanted at the same time; the popup shows the uppermost of them. */
export abstract class LoginPanelView<Ui extends { node: Node } = { node: Node }>
  extends Component
  implements LoginPanel
{
  abstract readonly title: string
  private wanted = false
  private parts: Ui | null = null
  /** The popup sets this function. It is called when `isWanted` has changed. */
  onWanted: () => void = () => {}

  constructor(private readonly layout: () => Ui) {
    super()
    column({}, []).attach(this)
  }

  /** Created when the panel is first shown, because most players see only one panel. */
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

  /** Goes back to the first panel. */
  protected backClicked() {
    LoginController.showLogin(true)
    this.show(false)
  }
}

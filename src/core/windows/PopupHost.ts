import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { OpenWindows } from './OpenWindows'

/** Popups that most games have. */
export type GamePopup = 'help' | 'history' | 'top' | 'betLines' | 'sessionDetail'

export type PopupMakers<Name extends string> = Partial<Record<Name, () => Node | Component>>

/**
 * Opens the popups of a game by name. A game exports one host for all its views, with the names of its own popups:
 * `export const SicboPopupController = new PopupHost<'graph'>()`. Its main view sets the functions that create the
 * popups. So popups can import the host, too.
 */
export class PopupHost<Own extends string = never> {
  private readonly windows = new OpenWindows()
  private makers: PopupMakers<GamePopup | Own> = {}

  /** The parent must be as large as the screen. The popups are destroyed with it. */
  setPopupView(parent: Node, makers: PopupMakers<GamePopup | Own>) {
    this.windows.setParent(parent)
    this.makers = makers
  }

  get(name: GamePopup | Own) {
    return this.windows.get(name)
  }

  /** Opens a popup. If it is open already, it comes to the front. */
  show(name: GamePopup | Own) {
    if (this.windows.raise(name)) return
    const make = this.makers[name]
    if (!make) return
    const node = this.windows.mount(name, make())
    node.z ||= NoteDepth.POPUP_TAIXIU
  }

  close(name: GamePopup | Own) {
    this.windows.close(name)
  }

  createHelpView = () => this.show('help')
  destroyHelpView = () => this.close('help')
  createHistoryView = () => this.show('history')
  destroyHistoryView = () => this.close('history')
  createTopView = () => this.show('top')
  destroyTopView = () => this.close('top')
  createBetLinesView = () => this.show('betLines')
  destroyBetLinesView = () => this.close('betLines')
  createSessionDetailView = () => this.show('sessionDetail')
  destroySessionDetailView = () => this.close('sessionDetail')

  /** Opens the portal's rules for all games. Only for signed-in players. */
  createHelpWebView = () => {
    if (LoginController.checkLogin()) LobbyController.createRuleView()
  }
}

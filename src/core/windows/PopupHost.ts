import { NoteDepth } from '#core/config/layers'
import { LobbyController } from '#core/controllers/LobbyController'
import { LoginController } from '#core/controllers/LoginController'
import type { Component } from '#engine/component'
import type { Node } from '#engine/node'
import { OpenWindows } from './OpenWindows'

/** The popups that most games have. */
export type GamePopup = 'help' | 'history' | 'top' | 'betLines' | 'sessionDetail'

export type PopupMakers<Name extends string> = Partial<Record<Name, () => Node | Component>>

/**
 * The popups over a game's window, by name. A game exports one for all its views, with the names of its own popups:
 * `export const SicboPopupController = new PopupHost<'graph'>()`. The main view brings the popups when it loads, so that
 * they may call the host in turn.
 */
export class PopupHost<Own extends string = never> {
  private readonly windows = new OpenWindows()
  private makers: PopupMakers<GamePopup | Own> = {}

  /** The parent is as large as the screen, and the popups go with it. */
  setPopupView(parent: Node, makers: PopupMakers<GamePopup | Own>) {
    this.windows.setParent(parent)
    this.makers = makers
  }

  get(name: GamePopup | Own) {
    return this.windows.get(name)
  }

  /** Opens a popup, or brings the open one forward. */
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

  /** The portal's rules of all games, for players who are signed in. */
  createHelpWebView = () => {
    if (LoginController.checkLogin()) LobbyController.createRuleView()
  }
}

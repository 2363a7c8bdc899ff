import type { GameConnection } from '#core/kit/play/GameConnection'
import type { Component } from '#engine/component'

/** Connects the window of a game. The connection closes together with it. */
export function connected<View extends Component>(view: View, connection: GameConnection) {
  view.node.attach(connection)
  connection.open()
  return view
}

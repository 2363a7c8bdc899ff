/*
 * Builds the main panel and attaches the components that run it to the panel's root node. They
 * share the one `game`, and each gets the parts of the panel that it works on.
 */
import type { Node } from '#engine/node'
import { SpinButtonView } from '../buttons/SpinButtonView'
import { TapChooseBet } from '../buttons/TapChooseBet'
import { FreeSpinView } from '../freeSpins/FreeSpinView'
import { JackpotIngameView } from '../jackpots/JackpotIngameView'
import type { SlotGame } from '../SlotGame'
import type { SlotSkin } from '../SlotSkin'
import { SpinView } from '../SpinView'
import { mainPanel } from './mainPanel'

/** The reels and all controls, with the components that make them work. */
export function playingScreen(game: SlotGame, skin: SlotSkin): Node {
  const ui = mainPanel(game, skin)
  // `ui` is spread last, so its fields win over fields of the same name in `ui.slots`.
  ui.node.attach(new SpinView(game, { ...ui.slots, ...ui }))
  ui.node.attach(new SpinButtonView(game, ui))
  ui.node.attach(new TapChooseBet(game, ui))
  ui.node.attach(new FreeSpinView(game, ui.freeSpins))
  ui.node.attach(new JackpotIngameView(game, ui.jackpot))
  return ui.node
}

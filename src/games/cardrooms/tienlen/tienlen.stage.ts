/*
 * Shows the game screen from sample states, with cards and buttons wired together: the info view
 * reports which controls apply, and the deselect button acts back on it.
 */
import { MethodHubOnName } from '#core/net/methods'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { backdrop } from '#engine/widgets/backdrop'
import { sampleEnd, sampleTable } from './sampleTable'
import type { Table } from './table'
import { TLMN_ButtonsView } from './view/TLMN_ButtonsView'
import { TLMN_InfoView } from './view/TLMN_InfoView'

function scene(table: Table) {
  const info = new TLMN_InfoView()
  const buttons = new TLMN_ButtonsView({ pin: everywhere })
  // Has to be set before the first show, which already reports controls through it.
  info.onControls = controls => buttons.show(controls)
  buttons.buttonChon.onPress = () => info.deselect()
  info.show(table, null)
  return { info, node: stack({ pin: everywhere }, [backdrop('hall'), info, buttons]) }
}

/** Cards are dealt again and again. */
function dealing() {
  const table: Table = { ...sampleTable(), plays: [], turn: null }
  const { info, node } = scene({ ...table, hand: [] })
  // The empty hand with a null cause ends a running deal and clears the cards, so the next show
  // deals them from the deck again.
  info.every(3, () => {
    info.show({ ...table, hand: [] }, null)
    info.show(table, MethodHubOnName.START_GAME)
  })
  return node
}

export const scenes = {
  tienlen: () => scene(sampleTable()).node,
  tienlenResult: () => scene(sampleEnd()).node,
  tienlenDeal: dealing,
}

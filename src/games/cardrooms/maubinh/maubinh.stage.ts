/*
 * Shows the table view with sample data and no server, once while cards are arranged and once
 * during the comparison.
 */
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import { backdrop } from '#engine/widgets/backdrop'
import { sampleComparison, sampleTable } from './sampleTable'
import type { Table } from './table'
import { MB_InfoView } from './view/MB_InfoView'

function scene(table: Table) {
  const info = new MB_InfoView()
  // Only `moved` does something: the view must redraw after cards change places.
  info.sorting.listener = { checkChi() {}, finishGame() {}, moved: () => info.redraw() }
  info.show(table, null)
  return stack({ pin: everywhere }, [backdrop('hall'), info])
}

export const scenes = { maubinh: () => scene(sampleTable()), maubinhCompare: () => scene(sampleComparison()) }

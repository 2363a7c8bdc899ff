/*
 * Loads the dice sheet and creates the window of this table.
 */
import { loadSheet } from '#assets/sheets'
import { TaiXiuView } from './window/TaiXiuView'

export async function load() {
  await loadSheet('taixiu')
}

export const create = () => new TaiXiuView()

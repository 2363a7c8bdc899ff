/*
 * Loads the same dice sheet and creates the MD5 table's window.
 */
import { loadSheet } from '#assets/sheets'
import { TaiXiuMd5View } from './window/TaiXiuView'

export async function load() {
  await loadSheet('taixiu')
}

export const create = () => new TaiXiuMd5View()

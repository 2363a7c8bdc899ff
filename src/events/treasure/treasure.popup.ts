/*
 * Loads two sheets and builds a new treasure view per call.
 */
import { loadSheets } from '#assets/sheets'
import { TreasureView } from './TreasureView'

export const load = () => loadSheets('treasure', 'dragon')
export const create = () => new TreasureView()

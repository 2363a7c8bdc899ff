/*
 * Loads the sheets for the gift choice and builds its view.
 */
import { loadSheets } from '#assets/sheets'
import { TreasureGiftView } from './TreasureGiftView'

export const load = () => loadSheets('treasure', 'vip')
export const create = () => new TreasureGiftView()

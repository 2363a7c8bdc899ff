/*
 * Loads the sheets for the carrot purchase and builds its view.
 */
import { loadSheets } from '#assets/sheets'
import { BuyCarrotView } from './BuyCarrotView'

export const load = () => loadSheets('treasure', 'vip')
export const create = () => new BuyCarrotView()

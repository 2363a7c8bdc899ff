/*
 * Loads the wheel's sheet and creates its view as separate steps.
 */
import { loadSheet } from '#assets/sheets'
import { VQMMView } from './VQMMView'

export const load = () => loadSheet('luckywheel')
export const create = () => new VQMMView()

/*
 * Loads the sheet `dragon` and creates the view that announces dragons.
 */
import { loadSheet } from '#assets/sheets'
import { SummonDragonView } from './SummonDragonView'

export const load = () => loadSheet('dragon')
export const create = () => new SummonDragonView()

/*
 * Gives the two entry points of the game: `load` for its sheets and `create` for a new view.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { LodeView, sheets } from './LodeView'

export const load = sheetLoader(sheets)
export const create = () => new LodeView()

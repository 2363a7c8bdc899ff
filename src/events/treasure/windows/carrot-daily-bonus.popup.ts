/*
 * Loads the sheets for the daily carrot bonus and builds its view.
 */
import { loadSheets } from '#assets/sheets'
import { CarrotDailyBonusView } from './CarrotDailyBonusView'

export const load = () => loadSheets('treasure', 'vip')
export const create = () => new CarrotDailyBonusView()

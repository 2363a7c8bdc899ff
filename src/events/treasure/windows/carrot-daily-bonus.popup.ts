import { loadSheet } from '#assets/sheets'
import { CarrotDailyBonusView } from './CarrotDailyBonusView'

export const load = () => Promise.all(['treasure', 'vip'].map(loadSheet))
export const create = () => new CarrotDailyBonusView()

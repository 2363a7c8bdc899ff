import { loadSheet } from '#assets/sheets'
import { BuyCarrotView } from './BuyCarrotView'

export const load = () => Promise.all(['treasure', 'vip'].map(loadSheet))
export const create = () => new BuyCarrotView()

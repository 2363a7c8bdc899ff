import { loadSheet } from '#assets/sheets'
import { TreasureGiftView } from './TreasureGiftView'

export const load = () => Promise.all(['treasure', 'vip'].map(loadSheet))
export const create = () => new TreasureGiftView()

import { loadSheet } from '#assets/sheets'
import { TreasureView } from './TreasureView'

export const load = () => Promise.all(['treasure', 'dragon'].map(loadSheet))
export const create = () => new TreasureView()

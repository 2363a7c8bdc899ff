/*
 * Loads the wallet sheet and creates the withdrawal window on demand.
 */
import { loadSheet } from '#assets/sheets'
import { ShopCashOutView } from './ShopCashOutView'

export const load = () => loadSheet('wallet')

export const create = () => new ShopCashOutView()

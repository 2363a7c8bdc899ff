/*
 * Loads the wallet sheet and creates the shop window on request.
 */
import { loadSheet } from '#assets/sheets'
import { ShopView } from './ShopView'

export const load = () => loadSheet('wallet')

export const create = () => new ShopView()

/*
 * Loads the `wallet` sheet and makes a new `ShopTopupView` for each call.
 */
import { loadSheet } from '#assets/sheets'
import { ShopTopupView } from './ShopTopupView'

export const load = () => loadSheet('wallet')

export const create = () => new ShopTopupView()

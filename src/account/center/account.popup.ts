import { loadSheet } from '#assets/sheets'
import { AccountView } from './AccountView'

/** The flags of the nations. */
export const load = () => loadSheet('flags')
export const create = () => new AccountView()

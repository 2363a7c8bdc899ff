import { loadSheet } from '#assets/sheets'
import { AccountView } from './AccountView'

/** The nations' flags. */
export const load = () => loadSheet('flags')
export const create = () => new AccountView()

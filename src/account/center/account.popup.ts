import { AccountView } from './AccountView'

export const create = () => new AccountView()

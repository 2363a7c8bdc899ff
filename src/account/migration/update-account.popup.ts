import { UpdateAccountView } from './UpdateAccountView'

export const create = () => new UpdateAccountView()

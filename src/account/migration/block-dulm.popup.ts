import { BlockDulmView } from './BlockDulmView'

export const create = () => new BlockDulmView()

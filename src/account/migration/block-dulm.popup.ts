import { BlockDulmView } from './BlockDulmView'

/** No button of the portal opens it. */
export const create = () => new BlockDulmView()

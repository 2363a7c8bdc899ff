/*
 * Loads the VIP icons and creates the view on request.
 */
import { VIP2View } from './VIP2View'
import { loadVIPIcons } from './VIPIcons'

export const load = loadVIPIcons
export const create = () => new VIP2View()

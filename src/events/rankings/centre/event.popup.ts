/*
 * Opens the event centre with all its rankings.
 */
import { EventView } from './EventView'

export const create = () => new EventView()

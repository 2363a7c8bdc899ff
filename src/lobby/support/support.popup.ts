/*
 * Exports a factory that makes a new support window for each call.
 */
import { SupportView } from './SupportView'

export const create = () => new SupportView()

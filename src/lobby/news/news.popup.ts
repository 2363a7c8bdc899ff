/*
 * Builds a new NewsView at each call of create.
 */
import { NewsView } from './NewsView'

export const create = () => new NewsView()

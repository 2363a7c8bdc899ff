/*
 * Builds a new InboxView at each call of create.
 */
import { InboxView } from './InboxView'

export const create = () => new InboxView()

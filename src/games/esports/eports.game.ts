/*
 * Returns a fresh `TransferToSabaView` from each call, so callers share no instance.
 */
import { TransferToSabaView } from './TransferToSabaView'

export const create = () => new TransferToSabaView()

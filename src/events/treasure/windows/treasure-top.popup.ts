/*
 * Opens the treasure ranking as a popup; treasureTop does the work.
 */
import { treasureTop } from './treasureTop'

export const create = () => treasureTop()

/*
 * Opens the bomb race in a ranking window of its own.
 */
import { rankingWindow } from '../rankingWindow'
import { bombRace } from './races'

export const create = () => rankingWindow(bombRace)

/*
 * Opens the streak ranking in a ranking window of its own.
 */
import { rankingWindow } from '../rankingWindow'
import { streaks } from './streaks'

export const create = () => rankingWindow(streaks)

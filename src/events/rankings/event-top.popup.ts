/*
 * Opens the ranking of VIP points in its own window.
 */
import { rankingWindow } from './rankingWindow'
import { vpRace } from './vp'

export const create = () => rankingWindow(vpRace)

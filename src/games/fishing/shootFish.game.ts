/*
 * Loads the sheet that the lobby needs, and makes the lobby.
 */
import { loadSheet } from '#assets/sheets'
import { Lobby, sheet } from './lobby/Lobby'

export const load = () => loadSheet(sheet)

export const create = () => new Lobby()

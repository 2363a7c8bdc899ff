/*
 * Gives the loader for the shared and own sheets, and creates the view.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { roomSheets } from '../kit/room/loadRoom'
import { MB_LobbyView, sheets } from './MB_LobbyView'

export const load = sheetLoader([...roomSheets, ...sheets])

export const create = () => new MB_LobbyView()

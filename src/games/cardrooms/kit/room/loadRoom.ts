import { sheetLoader } from '#core/kit/play/sheetLoader'

/** What every card room is drawn with. */
export const roomSheets = ['cardroom', 'cards', 'table']

export const loadRoom = sheetLoader(roomSheets)

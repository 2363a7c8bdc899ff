import { sheetLoader } from '#core/kit/play/sheetLoader'

/** The pictures that all card rooms need. */
export const roomSheets = ['cardroom', 'cards', 'table']

export const loadRoom = sheetLoader(roomSheets)

import { sheetLoader } from '#core/kit/play/sheetLoader'

/** The pictures that all card rooms need. */
export const roomSheets = ['cardroom', 'cards', 'stakes', 'table'] as const

export const loadRoom = sheetLoader(roomSheets)

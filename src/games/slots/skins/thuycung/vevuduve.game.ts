/*
 * Holds the look and the texts of one slot, with a loader for its sheets and a function that
 * creates its room view.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { picturesOf } from '../../engine/pictures'
import { RoomView } from '../../engine/room/RoomView'
import type { SlotSkin } from '../../engine/SlotSkin'
import { themeOf } from '../../engine/theme'

export const thuycung: SlotSkin = {
  title: 'Thủy Cung',
  sheets: ['slots', 'slotbonus', 'thuycung', 'thuycungcave'],
  pictures: picturesOf('thuycung'),
  light: '#4fa8ff',
  bonus: { title: 'KHO BÁU ĐÁY BIỂN', found: 'Tìm thấy kho báu!', rule: 'trò chơi tìm kho báu dưới đáy biển' },
}

/**
 * Uses the skin's own list, so a sheet added there is loaded too.
 */
export const load = sheetLoader(thuycung.sheets)

export const create = (gameId: string) => new RoomView(themeOf(gameId), thuycung)

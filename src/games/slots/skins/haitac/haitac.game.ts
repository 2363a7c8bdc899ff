/*
 * Describes the skin and offers what is needed to open a game with it: a loader for its sheets and
 * a function that builds the room view.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { picturesOf } from '../../engine/pictures'
import { RoomView } from '../../engine/room/RoomView'
import type { SlotSkin } from '../../engine/SlotSkin'
import { themeOf } from '../../engine/theme'

export const haitac: SlotSkin = {
  title: 'Hải Tặc',
  sheets: ['slots', 'slotbonus', 'haitac', 'haitaccave'],
  pictures: picturesOf('haitac'),
  light: '#2fe0e8',
  bonus: { title: 'KHO BÁU', found: 'Tìm thấy kho báu!', rule: 'trò chơi tìm kho báu' },
}

export const load = sheetLoader(haitac.sheets)

/**
 * Throws if the id belongs to no theme.
 */
export const create = (gameId: string) => new RoomView(themeOf(gameId), haitac)

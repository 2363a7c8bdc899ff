/*
 * Holds the look and the texts of one slot, with a loader for its sheets and a function that
 * creates its room view.
 */
import { sheetLoader } from '#core/kit/play/sheetLoader'
import { picturesOf } from '../../engine/pictures'
import { RoomView } from '../../engine/room/RoomView'
import type { SlotSkin } from '../../engine/SlotSkin'
import { themeOf } from '../../engine/theme'

/**
 * Both older skins spread this object and inherit what they don't replace, such as `guest`.
 */
export const thantai: SlotSkin = {
  title: 'Thần Tài',
  sheets: ['slots', 'slotbonus', 'thantai', 'thantaicave'],
  pictures: picturesOf('thantai'),
  light: '#ffb347',
  guest: 'thantai-god',
  bonus: { title: 'KHO VÀNG THẦN TÀI', found: 'Thần Tài gõ cửa!', rule: 'trò chơi mở kho vàng của Thần Tài' },
}

export const load = sheetLoader(thantai.sheets)

export const create = (gameId: string) => new RoomView(themeOf(gameId), thantai)

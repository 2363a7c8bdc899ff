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
 * Other skins spread this object or its `sheets`, so a change here reaches them too.
 */
export const ruvadiru: SlotSkin = {
  title: 'Ruvadiru',
  sheets: ['slots', 'slotbonus', 'ruvadiru', 'ruvadirucave'],
  pictures: picturesOf('ruvadiru'),
  light: '#ffe08a',
  bonus: {
    title: 'ẤN RỒNG',
    found: 'Rồng thức giấc!',
    rule: 'trò chơi lật ấn rồng: chìa khóa nhân tiền thắng, ấn may mắn dẫn đến rương báu',
  },
}

export const load = sheetLoader(ruvadiru.sheets)

export const create = (gameId: string) => new RoomView(themeOf(gameId), ruvadiru)

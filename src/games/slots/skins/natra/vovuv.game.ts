import { sheetLoader } from '#core/kit/play/sheetLoader'
import { picturesOf } from '../../engine/pictures'
import { RoomView } from '../../engine/room/RoomView'
import type { SlotSkin } from '../../engine/SlotSkin'
import { themeOf } from '../../engine/theme'

const pictures = picturesOf('natra')

export const natra: SlotSkin = {
  title: 'Na Tra',
  sheets: ['slots', 'slotbonus', 'natra', 'natracave'],
  pictures,
  // The scene shows a sunset in the first room, the evening in the second, and the night in the others.
  rooms: [{ pictures }, { pictures, hour: '#d9a8ff' }, { pictures, hour: '#8fa4ff' }],
  light: '#ff9a4a',
  bonus: {
    title: 'CHÌA KHÓA VÀNG',
    found: 'Tìm thấy kho báu!',
    rule: 'trò chơi mở rương: mười lượt, chìa khóa nhân tiền thắng',
  },
}

export const load = sheetLoader(natra.sheets)

export const create = (gameId: string) => new RoomView(themeOf(gameId), natra)

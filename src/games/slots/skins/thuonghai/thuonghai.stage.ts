import { GameId } from '#core/config/games'
import { picturesOf, withSymbols } from '../../engine/pictures'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { themeOf } from '../../engine/theme'

/** This slot has no pictures of its own. It shows the lake of `natra` at night, and some symbols of `thantai`. */
const skin: SlotSkin = {
  title: 'Thượng Hải',
  sheets: ['slots', 'slotbonus', 'natra', 'natracave', 'thantai'],
  pictures: withSymbols(
    { ...picturesOf('natra'), mascot: 'thantai-mascot' },
    { 1: 'thantai-1', 4: 'thantai-6', 5: 'natra-5', 6: 'thantai-5', 7: 'thantai-4' },
  ),
  hour: '#7f8cff',
  light: '#ff7ac0',
  bonus: {
    title: 'ĐÊM MỞ RƯƠNG',
    found: 'Tìm thấy kho báu!',
    rule: 'trò chơi mở rương: mười lượt, chìa khóa nhân tiền thắng',
  },
}

export const scenes = { thuonghai: sandboxScene(themeOf(GameId.VIREDI_REV), skin) }

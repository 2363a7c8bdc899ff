import { olderThemes } from '../../engine/olderThemes'
import { picturesOf, withSymbols } from '../../engine/pictures'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { haitac } from './haitac.game'

const pictures = { ...picturesOf('haitac'), frame: 'natra-frame' } as const

/** The older skin shows the bay at night. During free spins, some symbols and the light are different. */
const skin: SlotSkin = {
  ...haitac,
  title: 'Hải Tặc Xưa',
  sheets: [...haitac.sheets, 'natra', 'thantai'],
  pictures: withSymbols(pictures, {
    5: 'haitac-8',
    6: 'haitac-7',
    7: 'haitac-5',
    8: 'haitac-6',
    9: 'haitac-10',
    10: 'haitac-9',
  }),
  hour: '#9fa8ff',
  freeSpins: {
    pictures: withSymbols(pictures, {
      5: 'thantai-4',
      6: 'natra-6',
      7: 'thantai-6',
      8: 'natra-5',
      9: 'haitac-7',
      10: 'haitac-10',
    }),
    hour: '#ff9fc4',
  },
  // Only the special symbols, 1 to 4, move when they win.
  stillFrom: 5,
}

export const scenes = { haitacOlder: sandboxScene(olderThemes.haitac, skin) }

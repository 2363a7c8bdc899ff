import { olderThemes } from '../../engine/olderThemes'
import { picturesOf, withSymbols } from '../../engine/pictures'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { thantai } from './thantai.game'

/** The older skin shows the temple in the evening. Only the symbols 1 to 4 move when they win. */
const older: SlotSkin = {
  ...thantai,
  title: 'Thần Tài Xưa',
  sheets: [...thantai.sheets, 'natra'],
  pictures: withSymbols(
    { ...picturesOf('thantai'), frame: 'natra-frame' },
    { 5: 'thantai-7', 6: 'natra-6', 7: 'natra-5' },
  ),
  hour: '#d9a0ff',
  stillFrom: 5,
}

/** The oldest skin shows the temple at night. No symbol moves when it wins. */
const oldest: SlotSkin = {
  ...thantai,
  title: 'Thần Tài Cổ',
  sheets: [...thantai.sheets, 'haitac'],
  pictures: withSymbols(
    { ...picturesOf('thantai'), frame: 'haitac-frame' },
    { 4: 'thantai-6', 5: 'thantai-5', 6: 'thantai-4' },
  ),
  hour: '#8f9cff',
  stillFrom: 1,
}

export const scenes = {
  thantaiOlder: sandboxScene(olderThemes.thantai, older),
  thantaiOldest: sandboxScene(olderThemes.thantai, oldest),
}

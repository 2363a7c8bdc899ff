import { olderThemes } from '../../engine/olderThemes'
import { picturesOf, withSymbols } from '../../engine/pictures'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { natra } from './vovuv.game'

const pictures = withSymbols(
  { ...picturesOf('natra'), frame: 'thuycung-frame' },
  { 4: 'natra-7', 5: 'natra-6', 6: 'natra-5', 7: 'natra-4' },
)

/** The lake before sunrise, in the morning and by moonlight. */
const skin: SlotSkin = {
  ...natra,
  title: 'Na Tra Xưa',
  sheets: [...natra.sheets, 'thuycung'],
  pictures,
  rooms: [
    { pictures, hour: '#8fe0ff' },
    { pictures, hour: '#ffe9a8' },
    { pictures, hour: '#6f7fe8' },
  ],
}

export const scenes = { natraOlder: sandboxScene(olderThemes.natra, skin) }

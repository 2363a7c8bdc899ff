import { olderThemes } from '../../engine/olderThemes'
import { picturesOf, withSymbols } from '../../engine/pictures'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { natra } from './vovuv.game'

const pictures = withSymbols(
  { ...picturesOf('natra'), scene: 'thuycung-scene', sceneUpright: 'thuycung-scene-upright' },
  { 4: 'natra-7', 5: 'natra-6', 6: 'natra-5', 7: 'natra-4' },
)

/** The older skin shows a palace under the sea. The scene is darker in rooms with higher stakes. */
const skin: SlotSkin = {
  ...natra,
  title: 'Na Tra Xưa',
  sheets: [...natra.sheets, 'thuycung'],
  pictures,
  rooms: [{ pictures }, { pictures, hour: '#b9a4ff' }, { pictures, hour: '#7f86d8' }],
}

export const scenes = { natraOlder: sandboxScene(olderThemes.natra, skin) }

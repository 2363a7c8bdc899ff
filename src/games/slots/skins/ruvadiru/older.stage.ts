import { isKey } from '../../engine/bonus/course'
import { Seal } from '../../engine/bonus/Seal'
import { withoutWild } from '../../engine/lines/payTable'
import { olderThemes } from '../../engine/olderThemes'
import { picturesOf, withSymbols } from '../../engine/pictures'
import { onePageHelp } from '../../engine/popups/onePageHelp'
import type { BonusStep } from '../../engine/results'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { ruvadiru } from './ruvadiru.game'

/** A seal that shows only the picture of a key, and not the multiplier that the key brings. */
class SealWithoutMultiplier extends Seal {
  protected override textOf(step: BonusStep, multiplier: number) {
    return isKey(step) ? '' : super.textOf(step, multiplier)
  }
}

const pictures = withSymbols(
  { ...picturesOf('ruvadiru'), frame: 'thuycung-frame' },
  { 4: 'ruvadiru-7', 5: 'ruvadiru-6', 6: 'ruvadiru-5', 7: 'ruvadiru-4' },
)

/** The older skin shows the mountains in the evening. */
const skin: SlotSkin = {
  ...ruvadiru,
  title: 'Ấn Rồng',
  sheets: [...ruvadiru.sheets, 'thuycung'],
  pictures,
  hour: '#ffb0c8',
  help: look => onePageHelp(look.pictures, withoutWild),
  bonus: { ...ruvadiru.bonus, cardAt: place => new SealWithoutMultiplier(place, pictures) },
}

export const scenes = { ruvadiruOlder: sandboxScene(olderThemes.ruvadiru, skin) }

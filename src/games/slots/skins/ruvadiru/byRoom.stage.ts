/*
 * Describes a skin whose pictures change with the room and exports it as one sandbox scene. It
 * borrows the sheets of `ruvadiru` and adds those of the three sets of pictures that the rooms
 * use.
 */
import { GameId } from '#core/config/games'
import { withoutWild } from '../../engine/lines/payTable'
import { picturesOf, withSymbols } from '../../engine/pictures'
import { onePageHelp } from '../../engine/popups/onePageHelp'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { themeOf } from '../../engine/theme'
import { ruvadiru } from './ruvadiru.game'

const { seal, sealTurned } = picturesOf('ruvadiru')
/**
 * The seals come after the spread so that they replace any that `natra` has.
 */
const lake = { ...picturesOf('natra'), seal, sealTurned }
/**
 * Symbols 4 to 7 each take the next picture, so 4 shows `thuycung-5`. That leaves `thuycung-4` for
 * symbol 1.
 */
const palace = withSymbols(picturesOf('thuycung'), {
  1: 'thuycung-4',
  4: 'thuycung-5',
  5: 'thuycung-6',
  6: 'thuycung-7',
  7: 'thuycung-8',
})

/** Each room has its own scene: a lake, a temple, or, for the highest stakes, a palace under the sea. */
const skin: SlotSkin = {
  title: 'Ba Miền',
  sheets: [...ruvadiru.sheets, 'natra', 'natracave', 'thantai', 'thantaicave', 'thuycung', 'thuycungcave'],
  pictures: lake,
  rooms: [{ pictures: lake }, { pictures: picturesOf('thantai') }, { pictures: palace }],
  light: '#ffd667',
  // Takes the pictures it is given, because the symbols differ between rooms.
  help: ({ pictures }) => onePageHelp(pictures, withoutWild),
  bonus: { title: 'ẤN BA MIỀN', found: 'Tìm thấy kho báu!', rule: 'trò chơi lật ấn' },
}

export const scenes = { ruvadiruByRoom: sandboxScene(themeOf(GameId.RUVADIRU), skin) }

/*
 * Puts together a skin from `haitac` and `thuycung` pictures and exports it as one sandbox scene.
 * The pictures for free spins are built on the normal ones, so a change to the normal set also
 * reaches them, except where they name their own.
 */
import { GameId } from '#core/config/games'
import { picturesOf, withSymbols } from '../../engine/pictures'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { themeOf } from '../../engine/theme'
import { TreasureCard } from './TreasureCard'

/**
 * Free spins give `thuycung-9` to symbol 9, so symbol 10, which has it here, must move to
 * `haitac-10`. Otherwise both would look the same.
 */
const pictures = withSymbols(picturesOf('haitac'), {
  2: 'thuycung-2',
  3: 'thuycung-3',
  5: 'haitac-9',
  6: 'haitac-7',
  7: 'haitac-10',
  8: 'thuycung-6',
  9: 'haitac-5',
  10: 'thuycung-9',
})

/** The scene is a bay in the evening. During free spins it is a palace under the sea. */
const skin: SlotSkin = {
  title: 'Dez Urev',
  sheets: ['slots', 'slotbonus', 'haitac', 'haitaccave', 'thuycung'],
  pictures,
  hour: '#d8b4ff',
  freeSpins: {
    pictures: {
      ...withSymbols(pictures, { 5: 'thuycung-5', 6: 'thuycung-8', 7: 'thuycung-7', 9: 'thuycung-9', 10: 'haitac-10' }),
      scene: 'thuycung-scene',
      sceneUpright: 'thuycung-scene-upright',
      frameFree: 'thuycung-frame',
    },
  },
  stillFrom: 7,
  light: '#ffd667',
  bonus: {
    title: 'LẬT BÀI TÌM VÀNG',
    found: 'Tìm thấy kho báu!',
    rule: 'trò chơi lật bài tìm vàng',
    // The place ends up in the card's spoken name, such as "Lá 3".
    cardAt: place => new TreasureCard(place),
  },
}

export const scenes = { rizadar: sandboxScene(themeOf(GameId.RIZADAR), skin) }

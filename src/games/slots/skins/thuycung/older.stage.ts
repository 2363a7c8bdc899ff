/*
 * Derives a variant of the `thuycung` skin and exports it as a sandbox scene. The base is spread
 * first, so the fields given here win, while its `light` and `bonus` stay.
 */
import { PointsView } from '../../engine/collecting/PointsView'
import { olderThemes } from '../../engine/olderThemes'
import { picturesOf, withSymbols } from '../../engine/pictures'
import type { SlotSkin } from '../../engine/SlotSkin'
import { sandboxScene } from '../../engine/skinScenes'
import { thuycung } from './vevuduve.game'

/** An older skin. It also shows the player's points, and a wild fills its whole reel. */
const skin: SlotSkin = {
  ...thuycung,
  title: 'Long Cung',
  sheets: [...thuycung.sheets, 'haitac'],
  pictures: withSymbols(
    { ...picturesOf('thuycung'), frame: 'haitac-frame', wild: 'haitac-wild' },
    { 1: 'haitac-1', 5: 'thuycung-8', 6: 'thuycung-9', 7: 'thuycung-5', 8: 'haitac-10', 9: 'haitac-7' },
  ),
  hour: '#8fd0d8',
  // A function, because the points view needs the running game, which doesn't exist yet here.
  beside: game => new PointsView(game, 'thuycung-7'),
}

export const scenes = { thuycungOlder: sandboxScene(olderThemes.thuycung, skin) }

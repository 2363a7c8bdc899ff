/*
 * Offers scenes of the game and its rooms in this skin.
 */
import { playingScene, roomsScene } from '../../engine/skinScenes'
import { haitac } from './haitac.game'

export const scenes = {
  haitacGame: () => playingScene(haitac),
  haitacRooms: () => roomsScene(haitac),
}

import { GameId } from '#core/config/games'
import { playingScene, roomsScene } from '../../engine/skinScenes'
import { thuycung } from './vevuduve.game'

export const scenes = {
  thuycungGame: () => playingScene(thuycung, GameId.RUVO_RAZO),
  thuycungRooms: () => roomsScene(thuycung, GameId.RUVO_RAZO),
}

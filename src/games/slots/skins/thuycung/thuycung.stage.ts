import { GameId } from '#core/config/games'
import { asPlayer } from '#core/session/sandboxPlayer'
import { playingScene, roomsScene } from '../../engine/skinScenes'
import { create, thuycung } from './vevuduve.game'

export const scenes = {
  /** With the sandbox behind it. */
  thuycung: asPlayer('demo01', () => create(GameId.RUVO_RAZO)),
  thuycungGame: () => playingScene(thuycung, GameId.RUVO_RAZO),
  thuycungRooms: () => roomsScene(thuycung, GameId.RUVO_RAZO),
}

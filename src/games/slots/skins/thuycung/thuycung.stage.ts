import { GameId } from '#core/config/games'
import { asPlayer } from '#core/session/sandboxPlayer'
import { playingScene, roomsScene } from '../../engine/skinScenes'
import { create, thuycung } from './vevuduve.game'

export const scenes = {
  /** The whole game, with the sandbox as its server. The other scenes need no server. */
  thuycung: asPlayer('demo01', () => create(GameId.RUVO_RAZO)),
  thuycungGame: () => playingScene(thuycung, GameId.RUVO_RAZO),
  thuycungRooms: () => roomsScene(thuycung, GameId.RUVO_RAZO),
}

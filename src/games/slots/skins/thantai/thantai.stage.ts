import { GameId } from '#core/config/games'
import { asPlayer } from '#core/session/sandboxPlayer'
import { playingScene, roomsScene } from '../../engine/skinScenes'
import { create, thantai } from './thantai.game'

export const scenes = {
  /** The whole game, with the sandbox as its server. The other scenes need no server. */
  thantai: asPlayer('demo01', () => create(GameId.RUZA_DOR)),
  thantaiGame: () => playingScene(thantai, GameId.RUZA_DOR),
  thantaiRooms: () => roomsScene(thantai, GameId.RUZA_DOR),
}

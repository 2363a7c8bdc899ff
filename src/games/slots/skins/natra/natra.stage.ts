import { GameId } from '#core/config/games'
import { asPlayer } from '#core/session/sandboxPlayer'
import { playingScene, roomsScene } from '../../engine/skinScenes'
import { create, natra } from './vovuv.game'

export const scenes = {
  /** The whole game, with the sandbox as its server. The other scenes need no server. */
  natra: asPlayer('demo01', () => create(GameId.RE_VOD)),
  natraGame: () => playingScene(natra, GameId.RE_VOD),
  natraRooms: () => roomsScene(natra, GameId.RE_VOD),
}

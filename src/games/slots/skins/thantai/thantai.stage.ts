import { GameId } from '#core/config/games'
import { playingScene, roomsScene } from '../../engine/skinScenes'
import { thantai } from './thantai.game'

export const scenes = {
  thantaiGame: () => playingScene(thantai, GameId.RUZA_DOR),
  thantaiRooms: () => roomsScene(thantai, GameId.RUZA_DOR),
}

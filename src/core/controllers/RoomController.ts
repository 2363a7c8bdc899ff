import type { GameId } from '../config/games'

/** The game that fills the screen now. */
class Rooms {
  private gameId: GameId | null = null

  getGameId() {
    return this.gameId
  }

  setGameId(gameId: GameId | null) {
    this.gameId = gameId
  }
}

export const RoomController = new Rooms()

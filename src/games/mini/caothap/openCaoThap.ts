/*
 * Opens the room of the high-low game and routes the messages of its hub to the game's methods.
 * `openRoom` gets the ids, a function that makes the game from a connection, and the table of
 * handlers.
 */
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName as On } from '#core/net/methods'
import { openRoom } from '../kit/openRoom'
import {
  type CollectResult,
  type EndResult,
  HighLowGame,
  type JackpotWinResult,
  type Offer,
  type OpenGame,
  type StartResult,
} from './HighLowGame'

export const openCaoThap = () =>
  openRoom(
    { gameId: GameId.CAO_THAP, hub: HubName.CaoThapHub },
    connection => new HighLowGame(connection),
    game => ({
      [On.RESULT_START_GAME]: (result: StartResult) => game.onStart(result),
      [On.RESULT_SPIN]: (offer: Offer) => game.onCard(offer),
      [On.RESULT_END_GAME]: (end: EndResult) => game.onLost(end),
      // Despite its name, this message carries the outcome of collecting the money, so it ends a
      // game and does not start one.
      [On.RESULT_NEW_GAME]: (end: CollectResult) => game.onCollected(end),
      [On.CONTINUE_GAME]: (open: OpenGame) => game.onContinue(open),
      [On.RESULT_WIN_JP]: (win: JackpotWinResult) => game.onJackpotWon(win),
    }),
  )

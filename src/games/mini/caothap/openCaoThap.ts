import { GameId } from '#core/config/games'
import { GameConnection } from '#core/kit/play/GameConnection'
import { usualPushes } from '#core/kit/play/usualPushes'
import { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import {
  type CollectResult,
  type EndResult,
  HighLowGame,
  type JackpotWinResult,
  type Offer,
  type OpenGame,
  type StartResult,
} from './HighLowGame'

export function openCaoThap() {
  const connection: GameConnection = new GameConnection({
    hub: HubName.CaoThapHub,
    pushes: {
      ...usualPushes(GameId.CAO_THAP),
      [MethodHubOnName.JOIN_GAME]: (room: { Jackpot: number }) => game.onJoinGame(room),
      [MethodHubOnName.UPDATE_JACKPOT]: (funds: unknown) => game.onJackpots(String(funds)),
      [MethodHubOnName.RESULT_START_GAME]: (result: StartResult) => game.onStart(result),
      [MethodHubOnName.RESULT_SPIN]: (offer: Offer) => game.onCard(offer),
      [MethodHubOnName.RESULT_END_GAME]: (end: EndResult) => game.onLost(end),
      [MethodHubOnName.RESULT_NEW_GAME]: (end: CollectResult) => game.onCollected(end),
      [MethodHubOnName.CONTINUE_GAME]: (open: OpenGame) => game.onContinue(open),
      [MethodHubOnName.RESULT_WIN_JP]: (win: JackpotWinResult) => game.onJackpotWon(win),
    },
    onEntered: () => game.onEntered(),
    onClose: () => game.onClose(),
  })
  const game = new HighLowGame(connection)
  return { game, connection }
}

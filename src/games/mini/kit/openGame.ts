import { GameLine } from '#core/kit/play/GameLine'
import { usualPushes } from '#core/kit/play/usualPushes'
import { MethodHubOnName } from '#core/net/methods'
import { type RoomRecord, SpinGame } from './SpinGame'
import type { SpinResult, SpinRules } from './SpinRules'

/** The game with its line, which ends with the window that it is put on. */
export function openGame<Choice, Result extends SpinResult>(rules: SpinRules<Choice, Result>) {
  const line: GameLine = new GameLine({
    hub: rules.hub,
    pushes: {
      ...usualPushes(rules.gameId),
      [MethodHubOnName.JOIN_GAME]: (room: RoomRecord) => game.onJoinGame(room),
      [MethodHubOnName.RESULT_SPIN]: (result: Result) => game.onResult(result),
      [MethodHubOnName.UPDATE_JACKPOT]: (funds: string) => game.onJackpots(funds),
    },
    onEntered: () => game.onEntered(),
    onClose: () => game.onClose(),
  })
  const game = new SpinGame(rules, line)
  return { game, line }
}

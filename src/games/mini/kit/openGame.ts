import { GameConnection } from '#core/kit/play/GameConnection'
import { usualPushes } from '#core/kit/play/usualPushes'
import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { type RoomRecord, SpinGame } from './SpinGame'
import type { SpinResult, SpinRules } from './SpinRules'

/** Creates a game and its connection. `pushes` handles what only this game's server sends. */
export function openGame<Choice, Result extends SpinResult>(rules: SpinRules<Choice, Result>, pushes: Pushes = {}) {
  const connection: GameConnection = new GameConnection({
    hub: rules.hub,
    pushes: {
      ...usualPushes(rules.gameId),
      ...pushes,
      [MethodHubOnName.JOIN_GAME]: (room: RoomRecord) => game.onJoinGame(room),
      [MethodHubOnName.RESULT_SPIN]: (result: Result) => game.onResult(result),
      [MethodHubOnName.UPDATE_JACKPOT]: (funds: unknown) => game.onJackpots(String(funds)),
    },
    onEntered: () => game.onEntered(),
    onClose: () => game.onClose(),
  })
  const game = new SpinGame(rules, connection)
  return { game, connection }
}

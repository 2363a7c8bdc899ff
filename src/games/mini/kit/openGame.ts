import type { Pushes } from '#core/net/HubSession'
import { MethodHubOnName } from '#core/net/methods'
import { openRoom } from './openRoom'
import { SpinGame } from './SpinGame'
import type { SpinResult, SpinRules } from './SpinRules'

/** Creates a game that spins and its connection. `pushes` handles what only this game's server sends. */
export const openGame = <Choice, Result extends SpinResult>(rules: SpinRules<Choice, Result>, pushes: Pushes = {}) =>
  openRoom(
    rules,
    connection => new SpinGame(rules, connection),
    game => ({ ...pushes, [MethodHubOnName.RESULT_SPIN]: (result: Result) => game.onResult(result) }),
  )

/*
 * Builds a game and its connection, although each needs the other: the connection comes first with
 * an empty set of handlers, and the set is filled once the game exists. The caller has to open the
 * connection.
 */
import type { GameId } from '#core/config/games'
import { type GameCalls, GameConnection } from '#core/kit/play/GameConnection'
import { usualPushes } from '#core/kit/play/usualPushes'
import type { Pushes } from '#core/net/HubSession'
import type { HubName } from '#core/net/hubs'
import { MethodHubOnName } from '#core/net/methods'
import type { RoomRecord } from './RoomGame'

/** What the connection needs from a `RoomGame`. */
interface Entered {
  onEntered(): void
  onClose(): void
  onJoinGame(room: RoomRecord): void
  onJackpots(funds: string): void
}

/** Creates a game with rooms and its connection. `pushesOf` handles what only this game's server sends. */
export function openRoom<Game extends Entered>(
  { gameId, hub }: { gameId: GameId; hub: HubName },
  create: (connection: GameCalls) => Game,
  pushesOf: (game: Game) => Pushes,
) {
  const pushes: Pushes = {}
  const connection = new GameConnection({
    hub,
    pushes,
    // `game` is read only when the event comes. Reading it here would throw, because it is not yet
    // created.
    onEntered: () => game.onEntered(),
    onClose: () => game.onClose(),
  })
  const game = create(connection)
  // Later sources win, so the two handlers below replace others with the same name.
  Object.assign(pushes, usualPushes(gameId), pushesOf(game), {
    [MethodHubOnName.JOIN_GAME]: (room: RoomRecord) => game.onJoinGame(room),
    [MethodHubOnName.UPDATE_JACKPOT]: (funds: unknown) => game.onJackpots(String(funds)),
  })
  return { game, connection }
}

import type { GameId } from '#core/config/games'
import type { Account } from './accounts'

/** Free spins that a player was given outside of the game, for example at the lucky wheel. */
export class FreeSpins {
  private readonly left = new WeakMap<Account, Map<GameId, number>>()

  of(account: Account, game: GameId): number {
    return this.left.get(account)?.get(game) ?? 0
  }

  set(account: Account, game: GameId, spins: number) {
    this.left.set(account, new Map(this.left.get(account)).set(game, spins))
  }

  add(account: Account, game: GameId, spins: number) {
    this.set(account, game, this.of(account, game) + spins)
  }
}

/*
 * Builds the fishing lobby for a sandbox player, whose real balance is set to 12,500,000 first.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { asPlayer } from '#core/session/sandboxPlayer'
import { Lobby } from './lobby/Lobby'

export const scenes = {
  fishing: asPlayer('demo01', () => {
    BalanceController.updateRealBalance(12_500_000)
    return new Lobby()
  }),
}

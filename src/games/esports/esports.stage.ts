import { BalanceController } from '#core/balance/BalanceController'
import { asPlayer } from '#core/session/sandboxPlayer'
import { TransferToSabaView } from './TransferToSabaView'

export const scenes = {
  esports: asPlayer('demo01', () => {
    BalanceController.updateRealBalance(12_500_000)
    return new TransferToSabaView()
  }),
}

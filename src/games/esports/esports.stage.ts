import { BalanceController } from '#core/balance/BalanceController'
import { TransferToSabaView } from './TransferToSabaView'

/** Nobody is signed in here: the portal refuses to name the wallet. */
export const scenes = {
  esports() {
    BalanceController.updateRealBalance(12_500_000)
    return new TransferToSabaView()
  },
}

/*
 * Builds a sample scene of a won spin by taking a `SpinGame` through joining, a press on spin and
 * a result, in that order.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { SpinGame } from '../kit/SpinGame'
import { Dader77View } from './Dader77View'
import { dader77 } from './rules'

export const scenes = {
  /** A spin that has won on two lines. */
  dader77() {
    const game = new SpinGame(dader77, sampleConnection())
    const view = new Dader77View(game)
    BalanceController.updateRealBalance(128_450_000)
    view.after(0.1, () => {
      game.onJoinGame({ Jackpot: 52_618_400 })
      game.spinClicked()
      // The total bet fits the opening choice: all 20 lines at the lowest stake of 100 make 2000.
      // `SlotsData` holds nine symbols, three for each column.
      game.onResult({
        Balance: 128_490_000,
        SpinID: 88_210_004,
        TotalBet: 2000,
        IsJackpot: false,
        Jackpot: 52_618_400,
        SlotsData: [3, 5, 2, 4, 4, 4, 6, 3, 4],
        PrizeLines: [{ LineID: 3 }],
        PaylinePrize: 5000,
      })
    })
    return view
  },
}

/*
 * Plays one fixed spin without a server, so that the window can be looked at with one hand or with
 * three. The calls that a server would cause are made by hand on timers of the view. The result
 * has to come after the click that starts the spin.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { LobbyJackpotController } from '#core/controllers/LobbyJackpotController'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import { anyCard, cardsFrom } from '../kit/cards'
import { SpinGame } from '../kit/SpinGame'
import { MiniPokerView } from './MiniPokerView'
import { miniPoker, type PokerResult } from './rules'

const won = cardsFrom('Kh Ks 9c Kd 9h')
const handOf = ([a, b, c, d, e]: readonly number[]) => ({
  CardID1: a!,
  CardID2: b!,
  CardID3: c!,
  CardID4: d!,
  CardID5: e!,
})

/** A spin that has won a full house on its first hand. */
function play(mode: 1 | 3) {
  const left = (RoomID: number) => ({ GameID: 11, RoomID, JackpotRemainInDay: 4 - RoomID, Multiplier: 2 })
  LobbyJackpotController.setXJackpotResponse([1, 2, 3].map(left))
  const game = new SpinGame(miniPoker, sampleConnection())
  const view = new MiniPokerView(game)
  BalanceController.updateRealBalance(128_450_000)
  // The room is joined again after the change to room 2, as each room has its own jackpot.
  view.after(0.1, () => {
    game.onJoinGame({ Jackpot: 9_842_500 })
    game.choose(mode)
    game.chooseRoom(2)
    game.onJoinGame({ Jackpot: 9_842_500 })
    game.spinClicked()
  })
  const result: PokerResult = {
    Balance: 128_500_000,
    SpinID: 88_210_004,
    TotalBet: mode * 1000,
    TotalPrize: 50_000,
    IsJackpot: false,
    Jackpot: 9_842_500,
    SlotData: Array.from({ length: mode }, (_, i) => handOf(i === 0 ? won : won.map(() => anyCard()))),
    PrizeData: [{ LineID: 1, PrizeID: 4, PrizeValue: 50_000 }],
  }
  view.after(0.5, () => game.onResult(result))
  return view
}

export const scenes = {
  miniPoker: () => play(1),
  miniPokerThree: () => play(3),
}

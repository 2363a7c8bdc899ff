/*
 * Provides scenes that show the dice windows in chosen states. Each scene first pushes invented
 * data into the controllers through `play`, then creates the window, so the window finds its
 * session already there. Scenes with a later change do it with a timer on the view.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { TaiXiuState } from '#core/config/taixiu'
import { stack } from '#engine/layout'
import { everywhere } from '#engine/node'
import type { SessionInfo } from '../records'
import { type DiceController, TaiXiuController, TaiXiuMd5Controller } from '../TaiXiuController'
import { TaiXiuMd5View, TaiXiuView } from './TaiXiuView'

const { BETTING, RESULT, PREPARE_NEW_SESSION } = TaiXiuState
/**
 * A session during betting, without a result. The other states are derived from it.
 */
const betting: SessionInfo = {
  SessionID: 1_284_934,
  CurrentState: BETTING,
  Ellapsed: 23,
  TotalBetTai: 1_284_500_000,
  TotalBetXiu: 1_197_350_000,
  TotalTai: 5_000_000,
  TotalXiu: 0,
  AmountHuTaiXiu: 864_250_000,
  Md5Encript: '9e107d9d372bb6826bd81d3542a419d6',
}
/**
 * The text repeats the session number and the dice, so it must be changed together with
 * `SessionID` and `Result`.
 */
const fallen = { ...betting, Result: { Dice1: 5, Dice2: 4, Dice3: 3 }, Md5Decript: '#1284934 5-4-3 kQ8vZr1LmT0pXw7' }

/**
 * Forty sessions, newest first, counting down from the one before `betting`. The remainders keep
 * each die between 1 and 6: for `i` = 1 they are 6, 2 and 2, with the sum 10.
 */
const history = Array.from({ length: 40 }, (_, i) => {
  const [FirstDice, SecondDice, ThirdDice] = [1 + ((i * 5) % 6), 1 + ((i * 7) % 6), 1 + ((i * i) % 6)]
  const CreatedDate = '2026-12-23T10:25:14.253'
  const DiceSum = FirstDice + SecondDice + ThirdDice
  return { SessionId: 1_284_933 - i, CreatedDate, DiceSum, FirstDice, SecondDice, ThirdDice }
})

/**
 * Brings one controller into a complete state. `seconds` is given apart from the session and sets
 * the timer last.
 */
function play(controller: DiceController, session: SessionInfo, seconds: number) {
  BalanceController.updateRealBalance(128_450_000)
  controller.updateConnection(true)
  controller.updateSessionHistory(history)
  controller.updateInfo(session)
  controller.updateTimerInfo(seconds)
}

export const scenes = {
  taixiu() {
    play(TaiXiuController, betting, 23)
    return new TaiXiuView()
  },
  /** A window that was opened when the dice already lay there. */
  taixiuLate() {
    play(TaiXiuController, { ...fallen, CurrentState: PREPARE_NEW_SESSION }, 4)
    return new TaiXiuView()
  },
  // Betting runs for its last three seconds, then the dice fall and a win is shown.
  taixiuRoll() {
    play(TaiXiuController, betting, 3)
    const view = new TaiXiuView()
    view.after(3, () => {
      play(TaiXiuController, { ...fallen, CurrentState: RESULT }, 15)
      TaiXiuController.playEffectWin(9_800_000)
    })
    return view
  },
  // The switch is set right after the window is made, so it is on before the result arrives three
  // seconds later.
  taixiuSqueeze() {
    const view = scenes.taixiuRoll()
    TaiXiuController.setIsNan(true)
    return view
  },
  taixiuMd5() {
    play(TaiXiuMd5Controller, betting, 4)
    return new TaiXiuMd5View()
  },
  // Each table has its own phase: one takes bets while the other shows its result. The MD5 table
  // comes second, so it is the later child.
  taixiuBoth() {
    play(TaiXiuController, betting, 23)
    play(TaiXiuMd5Controller, { ...fallen, CurrentState: RESULT }, 9)
    return stack({ pin: everywhere }, [new TaiXiuView(), new TaiXiuMd5View()])
  },
}

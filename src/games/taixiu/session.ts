import { TaiXiuState } from '#core/config/taixiu'
import type { PastSession, SessionInfo } from './records'

type Sides = readonly [tai: number, xiu: number]

/** The stakes by side, such as `total[TaiXiuBetSide.XIU]`. */
export interface Stakes {
  readonly total: Sides
  /** The player's own stakes. */
  readonly own: Sides
}

export const noStakes: Stakes = { total: [0, 0], own: [0, 0] }

/**
 * When bets are closed, some tables pay back what one side has more than the other. The stakes after that are in other
 * fields.
 */
export function stakesOf(session: SessionInfo): Stakes {
  const { CurrentState, TotalBetTai = 0, TotalBetXiu = 0, TotalTai = 0, TotalXiu = 0 } = session
  const { BetTaiTotal = TotalBetTai, BetXiuTotal = TotalBetXiu } = session
  const isOpen = CurrentState === TaiXiuState.BETTING
  return { total: isOpen ? [TotalBetTai, TotalBetXiu] : [BetTaiTotal, BetXiuTotal], own: [TotalTai, TotalXiu] }
}

export const withOwn = (stakes: Stakes, side: number, value: number): Stakes => ({
  ...stakes,
  own: side === 0 ? [value, stakes.own[1]] : [stakes.own[0], value],
})

/**
 * Changes the present session into the form of the history. The sum is 0 until the dice have fallen. Some servers write
 * the dice as text.
 */
export function pastOf({ SessionID, Result }: SessionInfo): PastSession {
  const FirstDice = Number(Result?.Dice1 ?? 0)
  const SecondDice = Number(Result?.Dice2 ?? 0)
  const ThirdDice = Number(Result?.Dice3 ?? 0)
  const DiceSum = FirstDice + SecondDice + ThirdDice
  return { SessionId: SessionID, CreatedDate: '', DiceSum, FirstDice, SecondDice, ThirdDice }
}

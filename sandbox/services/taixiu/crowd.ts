/*
 * Makes up bets for players who exist only as a name, so that sessions have stakes with no account
 * behind them.
 */
import type { TaiXiuBetSide } from '#games/taixiu/records'
import { anyNumber, anyOf } from '../../chance'
import { anyName } from '../../names'
import type { Bet } from './bets'

const amounts = [10, 20, 50, 50, 100, 100, 200, 500, 500, 1_000, 2_000, 5_000, 10_000]

/** A random bet of another player. */
export const anyBet = (time: string, side: TaiXiuBetSide = Math.random() < 0.5 ? 0 : 1): Bet => ({
  name: anyName(),
  account: null,
  side,
  amount: anyOf(amounts) * 1_000 * anyNumber(1, 3),
  refund: 0,
  time,
})

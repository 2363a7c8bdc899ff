/*
 * Checks the message for a player who may not enter a game, and null when he may.
 */
import { expect, it } from 'vitest'
import { GameId } from '#core/config/games'
import { refusalOf } from './routes'

const tooPoor = (minimum: string) => `Bạn không đủ tiền để vào phòng. Tối thiểu cần ${minimum}`

// The minimum itself is enough: 30,000 enters and 29,999 does not. Ids 100 and null are refused
// whatever the balance is.
it.each([
  [GameId.POKER_TEXAS, 10_000, null],
  [GameId.POKER_TEXAS, 9999, tooPoor('10.000')],
  [GameId.MAU_BINH, 29_999, tooPoor('30.000')],
  [GameId.MAU_BINH, 30_000, null],
  [GameId.SIC_BO, 0, null],
  [GameId.VIREDI_REV, 0, null],
  ['100', 1_000_000, 'Đang Bảo Trì'],
  [null, 1_000_000, 'Đang Bảo Trì!'],
])('game %s with a balance of %i: %s', (id, balance, told) => {
  expect(refusalOf(id, balance)).toBe(told)
})

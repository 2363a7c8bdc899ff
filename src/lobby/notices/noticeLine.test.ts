/*
 * Covers how noticeLines treats the first entry, skips null entries and later notices, and limits
 * the wins.
 */
import { expect, test } from 'vitest'
import type { Notice } from '#core/controllers/NotifyController'
import { noticeLines } from './noticeLine'

/**
 * GameID 0 together with a name makes the first entry a notice.
 */
const notice: Notice = { GameID: 0, AccountName: 'Bảo trì lúc 2 giờ', IsJackpot: false, PrizeValue: 0 }
const win = (AccountName: string | null, GameID = 4, IsJackpot = false): Notice => ({
  GameID,
  AccountName,
  IsJackpot,
  PrizeValue: 10_000,
})
/**
 * Joins text, amount and game with bars. A notice has no amount or game, so it reads as its text
 * and two bars.
 */
const read = (list: (Notice | null)[], most = 8) => noticeLines(list, most).map(line => Object.values(line).join('|'))

test.each([
  [
    'a notice, then wins',
    [notice, win('MinhQuan'), win('An', 1, true)],
    ['Bảo trì lúc 2 giờ||', 'minhquan thắng lớn|10.000|Hải Tặc', 'an nổ hũ|10.000|Na Tra'],
  ],
  ['a win in the place of the notice is ignored', [win('MinhQuan'), win('An')], ['an thắng lớn|10.000|Hải Tặc']],
  ['a second notice is ignored', [notice, notice], ['Bảo trì lúc 2 giờ||']],
  ['a winner without a name', [notice, win(null)], ['Bảo trì lúc 2 giờ||', 'thắng lớn|10.000|Hải Tặc']],
  ['null in place of entries', [null, win('An'), null], ['an thắng lớn|10.000|Hải Tặc']],
  ['nothing', [], []],
])('%s', (_, list, lines) => {
  expect(read(list)).toEqual(lines)
})

// The limit of 2 counts only wins: the notice and two of the three wins make 3 lines.
test('returns only as many wins as can be shown', () => {
  expect(read([notice, win('a'), win('b'), win('c')], 2)).toHaveLength(3)
})

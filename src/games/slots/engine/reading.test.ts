/*
 * Checks that incomplete messages from the server become complete records, and that a result
 * without enough symbols is refused. The messages are cast to the full types, since they break
 * them on purpose.
 */
import { expect, it } from 'vitest'
import { readJoinGame, readResult } from './reading'
import type { JoinGame, SpinResult } from './results'

const SlotsData = '1,2,3,4,5,6,7,1,2,3,4,5,6,7,1'
const read = (sent: object) => readResult(sent as SpinResult)

it('reads a result although the server has left fields out or written numbers as texts', () => {
  // The null line becomes an empty one, and the item 16 is dropped because there are only 15
  // cells.
  const SpinData = {
    SlotsData,
    PaylinePrize: '5000',
    TotalFreeSpin: '0',
    PrizeLines: [null, { LineID: 3, Items: [1, 16] }],
  }
  const BonusGame = { BonusData: [null, { PrizeValue: '700' }], TotalStep: '2' }
  expect(read({ RoomID: '2', Account: null, SpinData, BonusGame })).toMatchObject({
    RoomID: 2,
    Account: {},
    SpinData: {
      SlotsData,
      PaylinePrize: 5000,
      TotalFreeSpin: 0,
      IsJackpot: false,
      PrizeLines: [
        { LineID: 0, Items: [] },
        { LineID: 3, Items: [1] },
      ],
    },
    BonusGame: { BonusData: [{ PrizeValue: 0 }, { PrizeValue: 700, Multiplier: 1 }], TotalStep: 2, Position: '' },
    X2Game: null,
  })
  // A missing record gives zeros here, not null as for a spin.
  expect(readJoinGame({ SpinData: null } as unknown as JoinGame).SpinData.TotalFreeSpin).toBe(0)
})

// In the last case the free spin takes the place of the missing spin, so its SpinID 7 comes out.
it.each([
  ['no record of the spin', {}, null],
  ['no symbols', { SpinData: { SlotsData: null } }, null],
  ['too few symbols', { SpinData: { SlotsData: '1,2,3' } }, null],
  ['only a free spin', { SpinData: null, FreeSpinData: { SlotsData, SpinID: 7 } }, 7],
])('a result needs its symbols: %s', (_, sent, id) => {
  expect(read(sent)?.SpinData.SpinID ?? null).toBe(id)
})

/*
 * Checks from which room the jackpot on a tile comes.
 */
import { expect, test } from 'vitest'
import { GameId } from '#core/config/games'
import { fishFund, fundsOnTiles } from './funds'

const fund = (game: GameId, room: number, amount: number) => ({
  GameID: Number(game),
  RoomID: room,
  JackpotFund: amount,
})

// Each amount is a hundred times its room number, so 400 means that room 4 was chosen. At the
// table, rooms 1 and 2 pass the filter, and 200 wins as the later entry.
test.each([
  ['the tile of a slot shows its fourth room', GameId.ZEV_ORO, [1, 2, 3, 4], 400],
  ['in any order', GameId.DADER77, [4, 3, 2, 1], 400],
  ['that of mini poker shows its third', GameId.MINI_POKER, [1, 2, 3, 4], 300],
  ['that of a table shows the last one, but never its third', GameId.BAUCUA, [1, 2, 3], 200],
  ['a game whose jackpots are not shown in the lobby has none', GameId.LUCKY_WILD, [1, 2, 3, 4], undefined],
  ['other rooms are ignored', GameId.RE_VOD, [1, 3], undefined],
])('%s', (_, game, rooms, shown) => {
  expect(fundsOnTiles(rooms.map(room => fund(game, room, room * 100))).get(game)).toBe(shown)
})

// 12.5 is rounded to 13. Without an entry for room 34 there is no substitute from room 14.
test('the tile of the fishing game shows the jackpot of its largest room, without decimals', () => {
  const list = [
    { Name: 34, Value: 12.5 },
    { Name: 14, Value: 3 },
  ]
  expect(fishFund(list)).toBe(13)
  expect(fishFund(list.slice(1))).toBeUndefined()
})

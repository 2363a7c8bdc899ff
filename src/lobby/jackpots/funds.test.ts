import { expect, test } from 'vitest'
import { GameId } from '#core/config/games'
import { fishFund, fundsOnTiles } from './funds'

const fund = (game: GameId, room: number, amount: number) => ({
  GameID: Number(game),
  RoomID: room,
  JackpotFund: amount,
})

test.each([
  ['a slot machine tells its fourth room', GameId.ZEV_ORO, [1, 2, 3, 4], 400],
  ['in any order', GameId.DADER77, [4, 3, 2, 1], 400],
  ['mini poker tells its third', GameId.MINI_POKER, [1, 2, 3, 4], 300],
  ['a table tells the last one, but never its third', GameId.BAUCUA, [1, 2, 3], 200],
  ['a game whose jackpots have no place in the lobby tells nothing', GameId.LUCKY_WILD, [1, 2, 3, 4], undefined],
  ['a room that is not shown tells nothing', GameId.RE_VOD, [1, 3], undefined],
])('%s', (_, game, rooms, shown) => {
  expect(fundsOnTiles(rooms.map(room => fund(game, room, room * 100))).get(game)).toBe(shown)
})

test('fishing tells its largest room, without fractions', () => {
  const list = [
    { Name: 34, Value: 12.5 },
    { Name: 14, Value: 3 },
  ]
  expect(fishFund(list)).toBe(13)
  expect(fishFund(list.slice(1))).toBeUndefined()
})

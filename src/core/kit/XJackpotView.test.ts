/*
 * Checks which place each room gets. Every entry of the tested game has its room number as its
 * count, so the result tells which room filled a place.
 */
import { expect, test } from 'vitest'
import { GameId } from '#core/config/games'
import { remainingJackpots } from './XJackpotView'

const entry = (game: GameId, RoomID: number, left: number) => ({
  GameID: Number(game),
  RoomID,
  JackpotRemainInDay: left,
  Multiplier: 2,
})

test.each([
  ['rooms 1, 2 and 4 have a place each', GameId.ZEV_ORO, [1, 2, 4], { 0: 1, 1: 2, 2: 4 }],
  ['room 3 shares the last place, the later entry counts', GameId.ZEV_ORO, [4, 3], { 2: 3 }],
  ['mini poker has a fifth room, which counts as the fourth', GameId.MINI_POKER, [4, 5], { 2: 5 }],
])('%s', (_, game, rooms, told) => {
  // Without the filter by game, this entry would add place 0 to the last two cases.
  const list = [entry(GameId.RE_VOD, 1, 9), ...rooms.map(room => entry(game, room, room))]
  expect(Object.fromEntries(remainingJackpots(list, game))).toEqual(told)
})

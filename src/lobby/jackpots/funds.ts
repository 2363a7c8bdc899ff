import { GameId } from '#core/config/games'
import type { FishJackpot, JackpotFund } from '#core/controllers/LobbyJackpotController'

/** A tile shows only one jackpot. This is the room that it comes from. */
const roomOnTile: Partial<Record<string, number>> = {
  [GameId.ZEV_ORO]: 4,
  [GameId.RUVADIRU]: 4,
  [GameId.RE_VOD]: 4,
  [GameId.RUVO_RAZO]: 4,
  [GameId.RUZA_DOR]: 4,
  [GameId.CAO_THAP]: 4,
  [GameId.DADER77]: 4,
  [GameId.MINI_POKER]: 3,
  [GameId.BLOCK_BUSTER]: 3,
}

/** At these tables all rooms share one jackpot. The entry of their third room is ignored. */
const tables: readonly string[] = [GameId.BAUCUA, GameId.XOC_XOC]

const isOnTile = (game: string, room: number) => (tables.includes(game) ? room !== 3 : roomOnTile[game] === room)

/** If there are several entries for a tile, the last one is used. */
export const fundsOnTiles = (list: readonly JackpotFund[]): Map<string, number> =>
  new Map(
    list
      .filter(({ GameID, RoomID }) => isOnTile(String(GameID), RoomID))
      .map(({ GameID, JackpotFund }) => [String(GameID), JackpotFund]),
  )

/** The number of the largest fishing room. */
const fishingRoomOnTile = 34

export function fishFund(list: readonly FishJackpot[]): number | undefined {
  const value = list.findLast(({ Name }) => Number(Name) === fishingRoomOnTile)?.Value
  return value === undefined ? undefined : Math.round(value)
}

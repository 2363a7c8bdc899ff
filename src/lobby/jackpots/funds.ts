import { GameId } from '#core/config/games'
import type { FishJackpot, JackpotFund } from '#core/controllers/LobbyJackpotController'

/** A game's tile has room for one jackpot: that of the room with the highest stakes that the lobby tells of. */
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

/** Tables with one jackpot for all rooms; their third room tells nothing. */
const tables: readonly string[] = [GameId.BAUCUA, GameId.XOC_XOC]

const isOnTile = (game: string, room: number) => (tables.includes(game) ? room !== 3 : roomOnTile[game] === room)

/** Of several entries for a tile the last one counts. */
export const fundsOnTiles = (list: readonly JackpotFund[]): Map<string, number> =>
  new Map(
    list
      .filter(({ GameID, RoomID }) => isOnTile(String(GameID), RoomID))
      .map(({ GameID, JackpotFund }) => [String(GameID), JackpotFund]),
  )

/** The largest fishing room. */
const fishingRoomOnTile = 34

export function fishFund(list: readonly FishJackpot[]): number | undefined {
  const value = list.findLast(({ Name }) => Number(Name) === fishingRoomOnTile)?.Value
  return value === undefined ? undefined : Math.round(value)
}

import { GameId } from './games'

const slotRooms = [100, 1000, 5000, 10_000]

/**
 * The stakes of the rooms as the portal lists them. The first room comes first. Mini games offer only some of them, or
 * others: these are in the rules of each game.
 */
const roomValues: Partial<Record<string, readonly number[]>> = {
  [GameId.RUVADIRU]: slotRooms,
  [GameId.ZEV_ORO]: slotRooms,
  [GameId.RE_VOD]: slotRooms,
  [GameId.RUVO_RAZO]: slotRooms,
  [GameId.RUZA_DOR]: slotRooms,
  [GameId.DADER77]: slotRooms,
  [GameId.VIREDI_REV]: slotRooms,
  [GameId.MINI_POKER]: [100, 1000, 10_000, 30_000],
  [GameId.BLOCK_BUSTER]: [1000, 2000, 5000, 10_000, 30_000, 50_000, 100_000],
  [GameId.LUCKY_WILD]: [1000, 2000, 5000, 10_000, 25_000],
}

export const getRoomValue = (gameId: string | number, room: number): number | undefined =>
  roomValues[String(gameId)]?.[room - 1]

/** A win of at least this many line bets is a big win. */
export function getMultiplierByRoomId(roomId: number): number {
  if (roomId === 1) return 80
  return roomId === 2 ? 100 : 50
}

/** The same for mini games. They use the total bet instead of the room. */
export function getMultiplierByTotalBet(totalBet: number): number {
  if (totalBet === 100 || totalBet === 300) return 80
  return totalBet === 1000 || totalBet === 2000 || totalBet === 3000 ? 100 : 50
}

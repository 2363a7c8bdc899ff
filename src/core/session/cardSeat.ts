import { LoginController } from '#core/controllers/LoginController'
import { Tool } from '#core/tool'

/**
 * The card room in which the player has a seat. His cards and bets stay there when he loads the page again, so he can come
 * back even if he has no other money. The seat is stored with his id, because another player may sign in on this device.
 */
const seatIn = (gameId: string | null) => `${LoginController.getUserId()}:${gameId}`

export const hasCardSeat = (gameId: string | null) => Tool.getItem('@cardSeat') === seatIn(gameId)

export const keepCardSeat = (gameId: string) => Tool.setItem('@cardSeat', seatIn(gameId))

export function freeCardSeat(gameId: string) {
  if (hasCardSeat(gameId)) Tool.removeItem('@cardSeat')
}

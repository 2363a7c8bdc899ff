import { GameId } from '#core/config/games'
import { sampleConnection } from '#core/kit/play/sampleConnection'
import type { BonusGame, JoinGame } from './results'
import { SlotGame } from './SlotGame'
import { themeOf } from './theme'

const nothingPending: JoinGame = {
  AccountID: 1,
  RoomID: 2,
  BetValue: 1000,
  IsPlayTry: false,
  Account: { TotalStar: 5_000_000 },
  SpinData: { Jackpot: 52_618_400, PaylinePrize: 0, TotalFreeSpin: 0 },
}

export const sampleBonus: BonusGame = {
  BonusData: [10_000, 20_000, 5000, 15_000, 0].map(PrizeValue => ({ PrizeValue, PrizeID: 0, Multiplier: 1 })),
  CurrentStep: 0,
  Position: '',
  Multiplier: 3,
  TotalStep: 5,
  PrizeValue: 150_000,
}

/** A game in a room, for tests and the stage page. It records its calls in `calls`, and you give the answers. */
export function sampleGame(gameId: string = GameId.ZEV_ORO, joined: Partial<JoinGame> = {}) {
  const connection = sampleConnection()
  const game = new SlotGame(themeOf(gameId), connection)
  game.onJoinGame({ ...nothingPending, ...joined })
  return { game, connection, calls: connection.sent }
}

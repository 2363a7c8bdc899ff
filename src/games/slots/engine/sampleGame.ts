import { GameId } from '#core/config/games'
import type { BonusGame, JoinGame } from './results'
import { type SlotCalls, SlotGame } from './SlotGame'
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

/** A game in a room, for the stage page and tests: its calls go out and are kept in `calls`, and nobody answers. */
export function sampleGame(gameId: string = GameId.ZEV_ORO, joined: Partial<JoinGame> = {}) {
  const calls: unknown[][] = []
  const call =
    (name: string) =>
    (...args: unknown[]) => {
      calls.push([name, ...args])
      return true
    }
  const hub: SlotCalls = {
    getRecentID: () => calls.length,
    playNow: call('playNow'),
    playTry: call('playTry'),
    spin: call('spin'),
    spinTry: call('spinTry'),
    freeSpin: call('freeSpin'),
    playBonus: call('playBonus'),
    playX2Game: call('playX2Game'),
    finishX2Game: call('finishX2Game'),
  }
  const game = new SlotGame(themeOf(gameId), hub)
  game.onJoinGame({ ...nothingPending, ...joined })
  return { game, calls }
}

/*
 * Reports the results of spins, events, VIP points and games. Games push their results in
 * different shapes, so `linesOf` first brings the stake, lines and prize into one form, which
 * `spinSummary` puts into the event.
 */
import { BalanceController } from '#core/balance/BalanceController'
import { GameId } from '#core/config/games'
import { getPlatform, money, record } from './event'
import { type DDNAGame, getGameById } from './games'

interface Spin {
  SpinID?: number
  TotalBet?: number
  TotalPrize?: number
  IsJackpot?: boolean
  PrizeLines?: readonly unknown[] | null
}

/** The result of a spin, as slots and similar mini games push it. Only the five-reel slots have `SpinData`. */
export interface SpinResult extends Spin {
  IsPlayTry?: boolean
  BonusGame?: { BonusData?: unknown } | null
  SpinData?: Spin | null
  TotalLine?: number
  BetValue?: number
  PaylinePrize?: number
  LinesData?: string
}

/**
 * All fields are optional, because a game that `linesOf` does not know gives an empty object.
 */
interface Lines {
  prize?: number
  linesBet?: number
  numberWinningLines?: number
  betPerLine?: number
}

function linesOf(gameId: string, result: SpinResult): Lines {
  const { SpinData, TotalBet, TotalPrize } = result
  // Missing or null `PrizeLines` count as no winning lines.
  const numberWinningLines = (SpinData ?? result).PrizeLines?.length ?? 0
  if (SpinData)
    return {
      prize: SpinData.TotalPrize,
      linesBet: result.TotalLine,
      numberWinningLines,
      betPerLine: result.BetValue,
    }
  // These games have one line, so the whole stake is the bet per line.
  const single = { prize: TotalPrize, linesBet: 1, betPerLine: TotalBet }
  if (gameId === GameId.BLOCK_BUSTER) return { ...single, numberWinningLines }
  // The prize decides here: 250 gives 1 winning line, 0 or a missing prize gives 0.
  if (gameId === GameId.MINI_POKER) return { ...single, numberWinningLines: Number(!!TotalPrize) }
  if (gameId !== GameId.DADER77) return {}
  // The chosen lines come as text with commas: "1,3,5,7,9" is 5 lines, and a `TotalBet` of 500 is
  // then 100 per line. Without `LinesData` or `TotalBet`, the bet per line stays undefined.
  const linesBet = result.LinesData?.split(',').length
  return {
    prize: result.PaylinePrize,
    linesBet,
    numberWinningLines,
    betPerLine: linesBet && TotalBet !== undefined ? TotalBet / linesBet : undefined,
  }
}

/** Trial spins are not counted. */
export function spinSummary(gameId: string | number, isAutoSpin: boolean, result: SpinResult) {
  // The mark for a trial is read from the outer result, for slots too.
  if (result?.IsPlayTry) return
  record('spinSummary', () => {
    // Slots keep these values in `SpinData`, other games in the result itself. Only a stake of
    // exactly 0 makes a free spin, a missing one does not.
    const { TotalBet, IsJackpot, SpinID } = result.SpinData ?? result
    const { prize, betPerLine, linesBet, numberWinningLines } = linesOf(String(gameId), result)
    return {
      platform: getPlatform(),
      userScore: BalanceController.getBalance(),
      game: getGameById(gameId),
      betPerLine,
      isAutoSpin,
      isFreeSpin: TotalBet === 0,
      linesBet,
      numberWinningLines,
      winJackpot: IsJackpot,
      winBonus: !!result.BonusGame?.BonusData,
      sID: SpinID,
      productsSpent: money(TotalBet),
      productsReceived: money(prize),
    }
  })
}

/**
 * Unlike `player`, this adds the balance without the display name.
 */
function summary(eventName: string, more: object) {
  record(eventName, () => ({ platform: getPlatform(), userScore: BalanceController.getBalance(), ...more }))
}

export const eventSummary = (eName: string, eAward: number) => summary('eventSummary', { eName, eAward })
export const vpSummary = (vpReceived: number) => summary('vpSummary', { vpReceived })
export const resultSummary = (game: DDNAGame, winAmount: number, sID: number) =>
  summary('resultSummary', { game, winAmount, sID })

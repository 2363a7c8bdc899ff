import type { PrizeLine } from '#core/kit/wins/PayLinesViewBase'
import { amountOf } from '#core/tool/numbers'
import { reels, rows } from './lines/payTable'
import {
  type AccumulateGame,
  type BonusGame,
  type BonusStep,
  type JoinGame,
  type SpinData,
  type SpinResult,
  symbolsOf,
  type X2Game,
  type X2Result,
} from './results'

// Some servers leave fields out, or write null or a text for a number. A single such field must not stop a round that the
// player has paid for, so the game gets complete records.

type Sent<Fields> = Partial<Fields> | null | undefined

/** Takes the value of `usual` for each field that was not sent. */
function complete<Fields extends object>(usual: Fields, sent: Sent<Fields>): Fields {
  const fields = Object.entries(usual).map(([name, value]) => {
    const told = sent?.[name as keyof Fields]
    return [name, typeof value === 'number' ? (amountOf(told) ?? value) : (told ?? value)]
  })
  return { ...usual, ...sent, ...Object.fromEntries(fields) }
}

const cells = reels * rows

const noSpin: SpinData = {
  SpinID: 0,
  SlotsData: [],
  PrizeLines: [],
  PaylinePrize: 0,
  TotalPrize: 0,
  IsJackpot: false,
  Jackpot: 0,
  TotalFreeSpin: 0,
  FreeCoefficient: 1,
  DoubleSet: 0,
  TotalBet: 0,
}
const noStep: BonusStep = { PrizeValue: 0, PrizeID: 0, Multiplier: 1 }
const noBonus: BonusGame = { BonusData: null, CurrentStep: 0, Position: '', Multiplier: 1, TotalStep: 0, PrizeValue: 0 }
const noX2: X2Game = { RoundPrize: 0, Step: 0 }
const noTurn: Omit<X2Result, 'Balance'> = { ...noX2, TotalPrize: 0, IsStop: true }
const noPieces: AccumulateGame = { Kernel: 1, Antiquity: 0, EndTime: 0, PrizeValue: 0, Accumulate: 0, SpinID: 0 }
const noRoom = { AccountID: 0, RoomID: 1, BetValue: 0 }
const nothingWon = { Jackpot: 0, PaylinePrize: 0, TotalFreeSpin: 0, EventFreeSpin: 0, FreeSpinsPrize: 0 }

const readLines = (lines: readonly Sent<PrizeLine>[]): PrizeLine[] =>
  lines.map(line => ({
    LineID: line?.LineID ?? 0,
    Items: (line?.Items ?? []).filter(cell => cell >= 1 && cell <= cells),
  }))

/** Null without the symbols: then there is nothing to show. */
function readSpinData(sent: Sent<SpinData>): SpinData | null {
  const data = complete(noSpin, sent)
  if (symbolsOf(data).length < cells) return null
  return { ...data, PrizeLines: readLines(data.PrizeLines) }
}

function readBonus(sent: Sent<BonusGame>): BonusGame | null {
  if (!sent?.BonusData) return null
  const game = complete(noBonus, sent)
  return { ...game, BonusData: sent.BonusData.map(step => complete(noStep, step)) }
}

const readRoomState = <Message extends JoinGame | SpinResult>(sent: Message) => ({
  ...sent,
  ...complete(noRoom, sent),
  // Without a balance, the last one stays.
  Account: sent.Account ?? ({} as JoinGame['Account']),
  BonusGame: readBonus(sent.BonusGame),
  X2Game: sent.X2Game ? complete(noX2, sent.X2Game) : null,
})

/** Reads "joinGame". */
export const readJoinGame = (sent: JoinGame): JoinGame => ({
  ...readRoomState(sent),
  SpinData: complete(nothingWon, sent.SpinData),
})

/** Reads the result of a spin. Null if it has no symbols. */
export function readResult(sent: SpinResult): SpinResult | null {
  const FreeSpinData = readSpinData(sent.FreeSpinData)
  const SpinData = readSpinData(sent.SpinData) ?? FreeSpinData
  if (!SpinData) return null
  const { AccumulateGame: pieces } = sent
  return {
    ...readRoomState(sent),
    SpinData,
    FreeSpinData,
    AccumulateGame: pieces ? complete(noPieces, pieces) : null,
  }
}

/** Reads the result of a turn in the double-up. */
export const readX2Result = (sent: X2Result): X2Result => ({ ...sent, ...complete(noTurn, sent) })

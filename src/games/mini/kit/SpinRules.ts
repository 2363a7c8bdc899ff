import type { GameId } from '#core/config/games'
import { getMultiplierByRoomId, getMultiplierByTotalBet } from '#core/config/rooms'
import type { HubName } from '#core/net/hubs'

/** What every server of these games tells after a spin. */
export interface SpinResult {
  /** After the spin. */
  Balance: number
  SpinID: number
  /** 0 for a free spin. */
  TotalBet: number
  IsJackpot: boolean
  /** Of the room. */
  Jackpot: number
  /** That are left; none when the event is over. */
  EventFreeSpin?: number
}

/** Seconds, at the usual pace and fast. */
type Pace = readonly [usual: number, fast: number]

export interface SpinTimes {
  /** From one column to the next. */
  column: Pace
  /** From the result to the first column's stop. */
  stop: Pace
  /** Until the next spin of a player who lets the game run. */
  afterBigWin: Pace
  afterWin: Pace
  afterLoss: Pace
  /** That a win counts when the game runs fast. */
  fastCount: number
  /** From the press to the call. */
  press?: number
}

/** A mini game that spins. `Choice` is what the player chooses besides the room, such as lines. */
export interface SpinRules<Choice, Result extends SpinResult> {
  gameId: GameId
  hub: HubName
  /** What a room's spin costs for a single stake; room 1 first. */
  stakes: readonly number[]
  firstChoice: Choice
  /** What the choice is set to while free spins last. */
  freeChoice?: Choice
  /** Single stakes that a spin costs. */
  stakesIn(choice: Choice): number
  /** The choice as the server reads it. */
  sent(choice: Choice): string | number
  prizeOf(result: Result): number
  /** That are left, where the game gives some besides those of an event. */
  freeSpinsOf?(result: Result): number
  /** A prize of so much is a big win. */
  bigWinFrom(room: number, stake: number, result: Result): number
  times: SpinTimes
}

export type WinClass = 'jackpot' | 'big' | 'win' | 'none'

export const bigByTotal = (_room: number, stake: number, { TotalBet }: SpinResult) => {
  // A free spin is judged as if it had been paid for.
  const total = TotalBet || stake
  return total * getMultiplierByTotalBet(total)
}

export const bigByLine = (room: number, stake: number) => stake * getMultiplierByRoomId(room)

export function winClassOf<Choice, Result extends SpinResult>(
  rules: SpinRules<Choice, Result>,
  room: number,
  result: Result,
): WinClass {
  const prize = rules.prizeOf(result)
  if (prize <= 0) return 'none'
  if (result.IsJackpot) return 'jackpot'
  return prize >= rules.bigWinFrom(room, rules.stakes[room - 1]!, result) ? 'big' : 'win'
}

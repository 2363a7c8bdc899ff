import type { GameId } from '#core/config/games'
import { getMultiplierByRoomId, getMultiplierByTotalBet } from '#core/config/rooms'
import type { HubName } from '#core/net/hubs'

/** The part of a spin's result that all these games have. */
export interface SpinResult {
  /** The player's balance after the spin. */
  Balance: number
  SpinID: number
  /** What the spin has cost. It is 0 for a free spin. */
  TotalBet: number
  IsJackpot: boolean
  /** The room's jackpot after the spin. */
  Jackpot: number
  /** How many free spins of an event are left. */
  EventFreeSpin?: number
}

/** Seconds at normal speed, and in fast play. */
type Pace = readonly [usual: number, fast: number]

export interface SpinTimes {
  /** Between the start of one column and the next, and between their stops. */
  column: Pace
  /** From the arrival of the result until the first column stops. */
  stop: Pace
  /** In auto play: the time until the next spin. */
  afterBigWin: Pace
  afterWin: Pace
  afterLoss: Pace
  /** In fast play: how long the amount of a win counts up. */
  fastCount: number
  /** From the press of the button until the server is called. */
  press?: number
}

/** Describes a mini game that spins. `Choice` is what the player chooses besides the room, for example lines. */
export interface SpinRules<Choice, Result extends SpinResult> {
  gameId: GameId
  hub: HubName
  /** The stake of each room, beginning with room 1. */
  stakes: readonly number[]
  firstChoice: Choice
  /** The only choice that is allowed during free spins. */
  freeChoice?: Choice
  /** A spin costs the room's stake times this number. */
  stakesIn(choice: Choice): number
  /** The choice in the form that the server expects. */
  sent(choice: Choice): string | number
  prizeOf(result: Result): number
  /** The lists in a result. Some servers leave out an empty list, or write null. */
  lists: readonly (keyof Result)[]
  /** The free spins that are left. Only for games that give free spins themselves, besides those of an event. */
  freeSpinsOf?(result: Result): number
  /** The smallest prize that counts as a big win. */
  bigWinFrom(room: number, stake: number, result: Result): number
  times: SpinTimes
}

export type WinClass = 'jackpot' | 'big' | 'win' | 'none'

export const bigByTotal = (_room: number, stake: number, { TotalBet }: SpinResult) => {
  // A free spin has no cost, so the room's stake is used.
  const total = Number(TotalBet) || stake
  return total * getMultiplierByTotalBet(total)
}

export const bigByLine = (room: number, stake: number) => stake * getMultiplierByRoomId(room)

/** The result with an empty list in place of each missing one. */
export const withLists = <Result extends object>(result: Result, lists: readonly (keyof Result)[]): Result => ({
  ...result,
  ...Object.fromEntries(lists.map(name => [name, result[name] ?? []])),
})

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

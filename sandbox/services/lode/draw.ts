import type { DrawResult } from '#games/lottery/lode/commands'
import { type Bet, LodeType, waysToBet, writeNumber } from '#games/lottery/lode/rules'
import { anyNumber } from '../../chance'

/** How much each kind of bet pays for one unit. */
export const payouts: Readonly<Record<LodeType, number>> = {
  [LodeType.DE]: 95,
  [LodeType.DE_DAU]: 9,
  [LodeType.DE_CUOI]: 9,
  [LodeType.LO]: 3.5,
  [LodeType.XIEN2]: 15,
  [LodeType.XIEN3]: 60,
  [LodeType.XIEN4]: 200,
}

/** The prizes of the northern lottery: how many numbers each has, and with how many digits. */
const prizes = [
  ['SpecialPrizeData', 1, 5],
  ['FirstPrizeData', 1, 5],
  ['SecondPrizeData', 2, 5],
  ['ThirdPrizeData', 6, 5],
  ['FourthPrizeData', 4, 4],
  ['FifthPrizeData', 6, 4],
  ['SixthPrizeData', 3, 3],
  ['SeventhPrizeData', 4, 2],
] as const

/** All numbers of a draw, with the special prize first. Numbers that are not given are random. */
export function drawNumbers(named: readonly string[] = []): string[] {
  const lengths = prizes.flatMap(([, count, digits]) => Array.from({ length: count }, () => digits))
  return lengths.map((digits, i) => named[i] ?? String(anyNumber(0, 10 ** digits - 1)).padStart(digits, '0'))
}

/** A draw in the form in which the server sends it. */
export function resultOf(day: string, numbers: readonly string[]): DrawResult {
  let at = 0
  const data = prizes.map(([name, count]) => {
    at += count
    return [name, numbers.slice(at - count, at).join(',')]
  })
  return { DateResult: day, ...Object.fromEntries(data) }
}

/** How much a bet wins. */
export function awardOf({ type, numbers, stake }: Bet, drawn: readonly string[]): number {
  const pays = payouts[type] * stake
  const written = numbers.map(number => writeNumber(type, number))
  const ends = drawn.map(number => number.slice(-2))
  const special = ends[0]!
  if (waysToBet[type].together) return written.every(number => ends.includes(number)) ? pays : 0
  if (type === LodeType.LO)
    return pays * written.reduce((sum, number) => sum + ends.filter(end => end === number).length, 0)
  const wins = { [LodeType.DE]: special, [LodeType.DE_DAU]: special[0], [LodeType.DE_CUOI]: special[1] }[
    type as 1 | 2 | 3
  ]
  return written.includes(wins!) ? pays : 0
}

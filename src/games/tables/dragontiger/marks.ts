import type { RoadMark } from '../kit/RoadView'
import { DragonTigerBetSide } from './rules'

/** A past round in the form that the server sends. */
export interface PastRound {
  SessionID: number
  Result: number
  DragonCard: number
  TigerCard: number
  CreateTime: string
}

const marks: Readonly<Record<number, RoadMark>> = {
  [DragonTigerBetSide.RONG]: { colour: 'red', letter: 'R' },
  [DragonTigerBetSide.HOA]: { colour: 'jade', letter: '=' },
  [DragonTigerBetSide.HO]: { colour: 'gold', letter: 'H' },
}

export const markOf = (result: number): RoadMark | undefined => marks[result]

export function countsOf(rounds: readonly Pick<PastRound, 'Result'>[]) {
  const count = (side: DragonTigerBetSide) => rounds.filter(({ Result }) => Result === side).length
  return {
    dragon: count(DragonTigerBetSide.RONG),
    tie: count(DragonTigerBetSide.HOA),
    tiger: count(DragonTigerBetSide.HO),
  }
}

/**
 * The share of each side in percent, without ties. The tiger's share is rounded up, so that both add up to 100. If
 * there were only ties, both are 0.
 */
export function sharesOf({ dragon, tiger }: { dragon: number; tiger: number }) {
  const decided = dragon + tiger
  if (decided === 0) return { dragon: 0, tiger: 0 }
  const share = Math.ceil((tiger / decided) * 100)
  return { dragon: 100 - share, tiger: share }
}

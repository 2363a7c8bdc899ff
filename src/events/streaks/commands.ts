import { portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

/** What a streak is made of, as a ranking is asked for. */
export const CordType = { WIN: '1', LOSE: '2' } as const
export type CordType = (typeof CordType)[keyof typeof CordType]

/** From one summoned dragon to the next. */
export interface StreakPeriod {
  /** 0 runs now; n ended with the n-th dragon. */
  Turn: number
  /** When it ended, in UTC. */
  RecallDate: string
  /** The number of a `CordType`. */
  CordWinOrLost: number
  RecallCode: number
}

export interface StreakHonor {
  /** Some rows have none: they are not for the list. */
  UserName: string | null
  GameAccountName: string
  CountCord: number
  PrizeValue: number
}

/** The longest streaks of a period, and beside them the player's own. */
export interface StreakHonors {
  LstEventHonors: StreakHonor[] | null
  PrizeValue: number
  CountCord: number
  /** 0 without a rank. */
  TopNo: number
}

const options = { label: SubdomainName.TAI_XIU }

export const TXGetEventSearchBoxCommand = portalRead<StreakPeriod[]>('api/luckydice/GetEventSearchBox', options)
export const TXGetEventHonorsCommand = portalRead<StreakHonors, { cordType: CordType; recallCode: number }>(
  'api/luckydice/GetEventHonors?top=100',
  options,
)

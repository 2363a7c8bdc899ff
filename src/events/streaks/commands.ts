import { portalList, portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

/** Streaks are runs of wins or runs of losses. Each kind has its own ranking. */
export const CordType = { WIN: '1', LOSE: '2' } as const
export type CordType = (typeof CordType)[keyof typeof CordType]

/** The time from one summoned dragon to the next. */
export interface StreakPeriod {
  /** 0 is the present period. Period n ended with the n-th dragon. */
  Turn: number
  /** The end of the period, in UTC. */
  RecallDate: string
  /** The number of a `CordType`. */
  CordWinOrLost: number
  RecallCode: number
}

export interface StreakHonor {
  /** Rows without a name are not shown. */
  UserName: string | null
  GameAccountName: string
  CountCord: number
  PrizeValue: number
}

/** The longest streaks of a period, and the player's own. */
export interface StreakHonors {
  LstEventHonors: StreakHonor[] | null
  PrizeValue: number
  CountCord: number
  /** 0 when the player has no place in the ranking. */
  TopNo: number
}

const options = { label: SubdomainName.TAI_XIU }

export const TXGetEventSearchBoxCommand = portalList<StreakPeriod>('api/luckydice/GetEventSearchBox', options)
export const TXGetEventHonorsCommand = portalRead<StreakHonors, { cordType: CordType; recallCode: number }>(
  'api/luckydice/GetEventHonors?top=100',
  options,
)

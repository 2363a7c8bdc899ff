import { portalList, portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'

const options = { label: SubdomainName.LODE }

/** The result of a draw. Each prize has one or more numbers, with commas between them. */
export interface DrawResult {
  /** Written with the day first: "5/1/2024" is in January. */
  DateResult?: string | null
  SpecialPrizeData?: string | null
  FirstPrizeData?: string | null
  SecondPrizeData?: string | null
  ThirdPrizeData?: string | null
  FourthPrizeData?: string | null
  FifthPrizeData?: string | null
  SixthPrizeData?: string | null
  SeventhPrizeData?: string | null
}

/** A bet on the next draw. */
export interface BetRecord {
  DisplayName: string | null
  TotalBetValue: number
  GateName: string
  BetData: string
  CreatedDateFm: string
}

export const LodeBettingType = { BETTING: 1, BETTED: 2 } as const

export interface PastBet {
  SessionID: number
  CreatedDate: string
  GateName: string
  BetData: string | null
  TotalBetValue: number
  TotalAwardValue: number
}

export interface Winner {
  UserName: string | null
  DisplayName: string | null
  Profit: number
}

/** Answers null for a day without a draw. `requestDay` writes the day for it. */
export const LodeGetSessionResultCommand = portalRead<DrawResult | null, { openDate: string }>(
  'api/Xoso/GetSessionResult',
  { ...options, orNone: true },
)
export const LodeBettingOnDayCommand = portalList<BetRecord, { bettingType: number }>(
  'api/Xoso/GetBettingOnDay',
  options,
)
export const LodeHistoryCommand = portalList<PastBet, { top: number }>('api/Xoso/GetHistory', options)
export const LodeWinnerCommand = portalList<Winner, { openDate: string }>('api/Xoso/GetBigWinner', options)

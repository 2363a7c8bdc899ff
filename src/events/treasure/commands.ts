import { portalGet, portalPost, portalRead } from '#core/net/command'
import { SubdomainName } from '#core/net/subdomains'
import type { TreasureChestPrize, TreasureFightResult, TreasureJumpResult, TreasureUserInfo } from './records'

const options = { label: SubdomainName.TREASURE }
const order = { ...options, money: true }

export interface CarrotPackage {
  PackageID: number
  Quantity: number
  Price: number
  /** 1 when it can be bought now. */
  Status: number
}

export interface CarrotPackages {
  List?: CarrotPackage[] | null
  /** Seconds until the other packages can be bought again. */
  BuyInTime?: number
}

export interface CarrotGift {
  GiftID: number
  Description: string
  PrizeValue: number
  /** How much strength the boss has if the player chooses this gift. */
  BloodMonster: number
}

/** Whether today's carrots can be taken. */
export const CarrotDailyBonusStatus = { NOT_ALLOWED: '-1', ALLOW: '0', TAKEN: '1' } as const

export interface CarrotDay {
  CarrotValue: number
  /** A `CarrotDailyBonusStatus`. */
  Status: string | number
  ThresholdVP: number
  DayInWeek: string
}

export interface CarrotWeek {
  /** True when today's carrots were taken. */
  IsInDay: boolean
  List?: CarrotDay[] | null
}

export interface HonourTotals {
  TreasureID: number
  TotalPrizeValue: number
  TotalCarrotValue: number
}

export interface CarrotHonour extends HonourTotals {
  UserID: number
  DisplayName: string
  ServiceID: number
}

export interface CarrotHonours extends Partial<HonourTotals> {
  List?: CarrotHonour[] | null
  /** The player's own totals. */
  CarrotUserHonorInfo?: HonourTotals | null
  PrizeValue?: number
}

export const TreasureGetCarrotBuyPackageCommand = portalRead<CarrotPackages>(
  'api/Treasure/GetCarrotBuyPackage',
  options,
)
export const TreasureBuyCarrotCommand = portalPost<{ PackageID: number }, { Carrot: number }>(
  'api/Treasure/BuyCarrot',
  order,
)
export const TreasureGetCarrotGiftCommand = portalRead<{ List?: CarrotGift[] | null }>(
  'api/Treasure/GetCarrotGift',
  options,
)
export const TreasureCarrotUserGiftChooseCommand = portalPost<{ GiftID: number }>(
  'api/Treasure/CarrotUserGiftChoose',
  order,
)
export const TreasureCarrotUserGetTreasureCommand = portalRead<TreasureChestPrize>(
  'api/Treasure/CarrotUserGetTreasure',
  order,
)
export const TreasureGetCarrotNameKnownCommand = portalRead<CarrotWeek>('api/Treasure/GetCarrotNameKnown', options)
export const TreasureCarrotDailyCommand = portalGet<{ Carrot: number }>('api/Treasure/CarrotDaily', order)
export const TreasureGetCarrotUserHonorCommand = portalRead<CarrotHonours>('api/Treasure/GetCarrotUserHonor', options)

// The server also answers these requests. The client does not use them: the hunt uses its hub, and there are no
// histories.
export const TreasureCarrotUserInfoCommand = portalRead<TreasureUserInfo>('api/Treasure/CarrotUserInfor', options)
export const TreasureCarrotJumpSpinCreateCommand = portalPost<{ SpinFastID: number }, TreasureJumpResult>(
  'api/Game/CarrotJumpSpinCreate',
  options,
)
export const TreasureCarrotFightSpinCreateCommand = portalPost<{ SpinFastID: number }, TreasureFightResult>(
  'api/Game/CarrotFightSpinCreate',
  options,
)
export const TreasureCarrotHistoryCommand = portalRead('api/Treasure/CarrotHistory', options)
export const TreasureCarrotJumpSpinHistoryCommand = portalRead('api/Treasure/CarrotJumpSpinHistory', options)
export const TreasureCarrotFightSpinHistoryCommand = portalRead('api/Treasure/CarrotFightSpinHistory', options)

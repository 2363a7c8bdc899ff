import { portalGet, portalPost } from '#core/net/command'

export const VIPRedeemStatus = { NOT_RECEIVED: 0, RECEIVED: 1 } as const
export type VIPRedeemStatus = (typeof VIPRedeemStatus)[keyof typeof VIPRedeemStatus]

export interface VIPLevel {
  RankID: number
  /** Points that the level takes. */
  VipPoint: number
  /** Its reward, paid once. */
  RefundAmount: number
  RedeemStatus: VIPRedeemStatus
}

export interface VIPInfo {
  /** The player's points. */
  VP: number
  /** In their order; the first is the base, which has no reward. */
  ListReWard: VIPLevel[]
}

/** What the portal wants to have back, as it came, when a bonus is claimed. */
export interface CardKey {
  RankID: number
  VP: number
  CardLimit: number
  CardRate: number
  CardBonusNo: number
  Key: string
}

/** A period of points and the bonus that it earns on prepaid cards. */
export interface CardPeriod extends CardKey {
  /** Number of cards with a bonus. */
  CardVpPeriodBonus: number
  /** Points gathered so far. */
  PointAcc: number
  /** Points that complete the period. */
  CardVpPeriod: number
}

export interface CardBonus {
  CurrentCard: CardPeriod | null
  CardNotYetReceived: CardPeriod[]
  CardReceived: CardPeriod[]
}

export const QuaterPrizeStatus = {
  RECEIVED: 0,
  VALID_NOT_RECEIVED: 1,
  NOT_YET_RECEIVED_TIME: 2,
  OVER_TIME_RECEIVE: 3,
  NOT_ENOUGH_CONDITION: 4,
} as const
export type QuaterPrizeStatus = (typeof QuaterPrizeStatus)[keyof typeof QuaterPrizeStatus]

export interface Quarter {
  CurrentQuater: number
  QuaterPrizeStatus: QuaterPrizeStatus
  /** The prize gathered. */
  QuaterAcc: number
}

export interface Loan {
  /** What may be borrowed now; 0 when nothing is offered. */
  LoanAmount: number
  /** What is still owed. */
  OldDebt: number
}

export interface QuarterInfo {
  LoanInfor: Loan | null
  QuaterInfo: Quarter | null
  BeforeQuaterInfo: Quarter | null
}

interface NewBalance {
  Balance: number
}

const money = { money: true }

export const GetVIPInfoCommand = portalGet<VIPInfo>('api/VIP2/GetUserVP')
export const ChangeVPToGifCommand = portalPost<{ RankID: number }>('api/VIP2/ChangeVPToGif', money)

export const GetVIPCardBonusCommand = portalPost<undefined, CardBonus>('api/VIP2/VIPCheckCardBonus')
export const VIPCardBonusReceiveCommand = portalPost<CardKey>('api/VIP2/VIPCardBonusReceive', money)
/** How many bonus cards the player holds, for the top-up by card. */
export const GetTotalCardBonusCommand = portalGet<{ TotalCard: number }>('api/VIP2/TotalCardBonus')

export const GetVIPLoanInfoCommand = portalGet<QuarterInfo>('api/VIP2/GetQuaterInfo')
export const VIPReceiveQuaterPrizeCommand = portalPost<undefined, NewBalance>('api/VIP2/ReceiveQuaterPrize', money)
export const VIPLoanProcessCommand = portalPost<{ Otp: string }, NewBalance>('api/VIP2/LoanProcess', money)
export const VIPLoanReturnCommand = portalPost<undefined, NewBalance>('api/VIP2/LoanReturn', money)

import { portalGet, portalPost } from '#core/net/command'
import type { QuaterPrizeStatus } from './QuaterPrizeStatus'

export const VIPRedeemStatus = { NOT_RECEIVED: 0, RECEIVED: 1 } as const
export type VIPRedeemStatus = (typeof VIPRedeemStatus)[keyof typeof VIPRedeemStatus]

export interface VIPLevel {
  RankID: number
  /** How many points the level needs. */
  VipPoint: number
  /** Its reward. A player gets it once. */
  RefundAmount: number
  RedeemStatus: VIPRedeemStatus
}

export interface VIPInfo {
  /** The player's points. */
  VP: number
  /** From the lowest to the highest. The first level has no reward. */
  ListReWard: VIPLevel[] | null
}

/** Values that must be sent back unchanged when the player takes a bonus. */
export interface CardKey {
  RankID: number
  VP: number
  CardLimit: number
  CardRate: number
  CardBonusNo: number
  Key: string
}

/** A period in which the player collects points for a bonus on prepaid cards. */
export interface CardPeriod extends CardKey {
  /** The number of cards with a bonus. */
  CardVpPeriodBonus: number
  /** The points collected so far. */
  PointAcc: number
  /** The points that are needed. */
  CardVpPeriod: number
}

export interface CardBonus {
  CurrentCard: CardPeriod | null
  CardNotYetReceived: CardPeriod[] | null
  CardReceived: CardPeriod[] | null
}

export interface Quarter {
  CurrentQuater: number
  QuaterPrizeStatus: QuaterPrizeStatus
  /** The prize collected so far. */
  QuaterAcc: number
}

export interface Loan {
  /** How much can be borrowed now. 0 when no loan is offered. */
  LoanAmount: number
  /** How much the player still owes. */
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
/** How many cards with a bonus the player has. The top-up by card shows it. */
export const GetTotalCardBonusCommand = portalGet<{ TotalCard: number }>('api/VIP2/TotalCardBonus')

export const GetVIPLoanInfoCommand = portalGet<QuarterInfo>('api/VIP2/GetQuaterInfo')
export const VIPReceiveQuaterPrizeCommand = portalPost<undefined, NewBalance>('api/VIP2/ReceiveQuaterPrize', money)
export const VIPLoanProcessCommand = portalPost<{ Otp: string }, NewBalance>('api/VIP2/LoanProcess', money)
export const VIPLoanReturnCommand = portalPost<undefined, NewBalance>('api/VIP2/LoanReturn', money)

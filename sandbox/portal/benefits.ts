/**
 * A period in which a player collects points for a bonus on phone cards. Clients send the last six fields back
 * unchanged.
 */
export interface CardPeriod {
  CardVpPeriodBonus: number
  PointAcc: number
  CardVpPeriod: number
  RankID: number
  VP: number
  CardLimit: number
  CardRate: number
  CardBonusNo: number
  Key: string
}

export const QuaterPrizeStatus = {
  RECEIVED: 0,
  VALID_NOT_RECEIVED: 1,
  NOT_YET_RECEIVED_TIME: 2,
  OVER_TIME_RECEIVE: 3,
  NOT_ENOUGH_CONDITION: 4,
} as const

export interface Quarter {
  CurrentQuater: number
  QuaterPrizeStatus: (typeof QuaterPrizeStatus)[keyof typeof QuaterPrizeStatus]
  QuaterAcc: number
}

/** The rewards of the VIP programme for one player. */
export interface Benefits {
  /** The levels whose reward the player has taken. */
  claimed: Set<number>
  currentCard: CardPeriod | null
  waitingCards: CardPeriod[]
  receivedCards: CardPeriod[]
  quarter: Quarter | null
  lastQuarter: Quarter | null
  loan: { LoanAmount: number; OldDebt: number } | null
}

const cardPeriod = 1_000

export function card(no: number, points: number): CardPeriod {
  return {
    CardVpPeriodBonus: 5,
    PointAcc: points,
    CardVpPeriod: cardPeriod,
    RankID: 2,
    VP: cardPeriod,
    CardLimit: 500_000,
    CardRate: 25,
    CardBonusNo: no,
    Key: `card-${no}`,
  }
}

const quarterOfYear = () => Math.floor(new Date().getMonth() / 3) + 1

export function benefitsOf(vp: number): Benefits {
  const current = quarterOfYear()
  const prize = (CurrentQuater: number, status: Quarter['QuaterPrizeStatus']): Quarter => ({
    CurrentQuater,
    QuaterPrizeStatus: status,
    QuaterAcc: vp * 100,
  })
  return {
    claimed: new Set(),
    currentCard: card(Math.floor(vp / cardPeriod) + 1, vp % cardPeriod),
    waitingCards: [],
    receivedCards: [],
    quarter: prize(current, QuaterPrizeStatus.NOT_YET_RECEIVED_TIME),
    lastQuarter: prize(current === 1 ? 4 : current - 1, QuaterPrizeStatus.NOT_ENOUGH_CONDITION),
    loan: { LoanAmount: 0, OldDebt: 0 },
  }
}

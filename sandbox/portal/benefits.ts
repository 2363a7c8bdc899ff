import type { CardPeriod, Loan, Quarter } from '#account/vip/commands'
import { QuaterPrizeStatus } from '#account/vip/QuaterPrizeStatus'

/** The rewards of the VIP programme for one player. */
export interface Benefits {
  /** The levels whose reward the player has taken. */
  claimed: Set<number>
  currentCard: CardPeriod | null
  waitingCards: CardPeriod[]
  receivedCards: CardPeriod[]
  quarter: Quarter | null
  lastQuarter: Quarter | null
  loan: Loan | null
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
  const prize = (CurrentQuater: number, status: QuaterPrizeStatus): Quarter => ({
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

import type { CardPeriod, Loan, Quarter } from '#account/vip/commands'
import { QuaterPrizeStatus } from '#account/vip/QuaterPrizeStatus'
import type { Account } from '../accounts'
import { rankOf } from '../vip'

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
  /** Stakes that have not given a point yet. */
  staked: number
}

const cardPeriod = 1_000
const prizePerPoint = 100
/** The stakes that give one point. */
const stakesPerPoint = 10_000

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
    QuaterAcc: vp * prizePerPoint,
  })
  return {
    claimed: new Set(),
    currentCard: card(Math.floor(vp / cardPeriod) + 1, vp % cardPeriod),
    waitingCards: [],
    receivedCards: [],
    quarter: prize(current, QuaterPrizeStatus.NOT_YET_RECEIVED_TIME),
    lastQuarter: prize(current === 1 ? 4 : current - 1, QuaterPrizeStatus.NOT_ENOUGH_CONDITION),
    loan: { LoanAmount: 0, OldDebt: 0 },
    staked: 0,
  }
}

/** Gives the VIP points for a stake. They count for the level, the bonus on cards and the prize of the quarter. */
export function addPoints({ benefits, info }: Account, stake: number) {
  const staked = benefits.staked + stake
  const points = Math.floor(staked / stakesPerPoint)
  benefits.staked = staked % stakesPerPoint
  info.VP += points
  Object.assign(info, rankOf(info.VP))
  const { currentCard, quarter } = benefits
  if (quarter?.QuaterPrizeStatus === QuaterPrizeStatus.NOT_YET_RECEIVED_TIME)
    quarter.QuaterAcc += points * prizePerPoint
  if (!currentCard) return
  const collected = currentCard.PointAcc + points
  const next = currentCard.CardBonusNo + Math.floor(collected / cardPeriod)
  for (let no = currentCard.CardBonusNo; no < next; no++) benefits.waitingCards.push(card(no, cardPeriod))
  benefits.currentCard = card(next, collected % cardPeriod)
}

import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { bigByTotal, type SpinResult, type SpinRules } from '../kit/SpinRules'

/** How many hands are dealt at once. Each hand costs the stake of the room. */
export type Mode = 1 | 3

export interface DealtHand {
  CardID1: number
  CardID2: number
  CardID3: number
  CardID4: number
  CardID5: number
}

export interface HandPrize {
  /** The number of the hand, from 1. */
  LineID: number
  /** The kind of hand: its place in `hands`, from 1. */
  PrizeID: number
  PrizeValue: number
}

export interface PokerResult extends SpinResult {
  TotalPrize: number
  SlotData: readonly DealtHand[]
  PrizeData: readonly HandPrize[]
}

export const miniPoker: SpinRules<Mode, PokerResult> = {
  gameId: GameId.MINI_POKER,
  hub: HubName.MiniPokerHub,
  stakes: [100, 1000, 10_000],
  firstChoice: 1,
  freeChoice: 1,
  stakesIn: mode => mode,
  sent: mode => mode,
  prizeOf: result => result.TotalPrize,
  lists: ['SlotData', 'PrizeData'],
  bigWinFrom: bigByTotal,
  times: {
    column: [0.15, 0.05],
    stop: [1, 0.1],
    afterBigWin: [5, 2],
    afterWin: [1, 1],
    afterLoss: [0.5, 0.3],
    fastCount: 0.3,
    press: 0.2,
  },
}

/** The mode of a result. Without cards it is 1. */
export const modeOf = ({ SlotData }: PokerResult): Mode => (SlotData.length > 1 ? 3 : 1)

export const cardsOf = ({ CardID1, CardID2, CardID3, CardID4, CardID5 }: DealtHand) => [
  CardID1,
  CardID2,
  CardID3,
  CardID4,
  CardID5,
]

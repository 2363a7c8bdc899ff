import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { nothingToRepeat, type TableRules } from '../kit/rules'

export const BacaratMapGameState = { BETTING: 0, SHOW_RESULT: 1, PREPARE_NEW_ROUD: 2, END_BETTING: 3 } as const

export const BacaratBetSite = { PLAYER_PAIR: 1, PLAYER: 2, TIE: 3, BANKER: 4, BANKER_PAIR: 5 } as const
export type BacaratBetSite = (typeof BacaratBetSite)[keyof typeof BacaratBetSite]

/** Cards have the numbers 1 to 52. 0 stands for a third card that was not drawn. */
export interface BaccaratResult {
  /** The numbers of the winning sides, such as "2,1". */
  GateData: string | null
  PlayerCard1: number
  PlayerCard2: number
  PlayerCard3: number
  BankerCard1: number
  BankerCard2: number
  BankerCard3: number
}

export type Hand = readonly number[]

export const handsOf = (result: BaccaratResult): { player: Hand; banker: Hand } => ({
  player: [result.PlayerCard1, result.PlayerCard2, result.PlayerCard3].filter(card => card > 0),
  banker: [result.BankerCard1, result.BankerCard2, result.BankerCard3].filter(card => card > 0),
})

/** Tens, jacks, queens and kings count 0. Only the last digit of the sum counts. */
export const scoreOf = (hand: Hand) =>
  hand.reduce((sum, card) => {
    const rank = ((card - 1) % 13) + 1
    return sum + (rank < 10 ? rank : 0)
  }, 0) % 10

/** Seconds from the first card's turn until both hands lie open. */
export function revealSeconds(result: BaccaratResult) {
  const { player, banker } = handsOf(result)
  if (player.length < 3) return banker.length < 3 ? 1.5 : 5.5
  return banker.length < 3 ? 5 : 7
}

/** The gates that have won, as the server lists them. */
export const wonGates = ({ GateData }: BaccaratResult) => (GateData ? GateData.split(',').map(Number) : [])

/** If fewer seconds are left, the cards are shown at once, without turning them one by one. */
export const enoughToReveal = 15

export const baccarat: TableRules<BaccaratResult> = {
  gameId: GameId.BACCARAT,
  hub: HubName.BaccaratHub,
  phases: {
    [BacaratMapGameState.BETTING]: 'bet',
    [BacaratMapGameState.END_BETTING]: 'closed',
    [BacaratMapGameState.SHOW_RESULT]: 'result',
    [BacaratMapGameState.PREPARE_NEW_ROUD]: 'pause',
  },
  chips: [1000, 5000, 10_000, 100_000, 500_000],
  firstChip: 5000,
  gates: Object.values(BacaratBetSite),
  lateFrom: 0,
  nothingToRepeat: nothingToRepeat.short,
  wins: { after: 'result', seconds: result => revealSeconds(result) + 4.8 },
  payout(result, left) {
    if (left < enoughToReveal) return { lose: 1, dealerPays: 1.5, pay: 3 }
    const lose = revealSeconds(result)
    return { lose, dealerPays: lose + 2, pay: lose + 3.8 }
  },
  winners: wonGates,
  refunds: result =>
    wonGates(result).includes(BacaratBetSite.TIE) ? [BacaratBetSite.PLAYER, BacaratBetSite.BANKER] : [],
}

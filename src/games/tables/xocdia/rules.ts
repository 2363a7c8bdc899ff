import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { nothingToRepeat, type TableRules } from '../kit/rules'

export const XXState = { WAITING: 0, SHAKING: 1, BETTING: 2, OPEN_PLATE: 3, SHOW_RESULT: 4 } as const

/** Four coins lie under the bowl. UP means the black side, DOWN the white side. */
export const XXGate = { ODD: 1, THREE_UP: 2, THREE_DOWN: 3, EVEN: 4, FOUR_UP: 5, FOUR_DOWN: 6 } as const

/** The number of black coins for each small gate. Two black and two white coins have no small gate. */
const blacks: Readonly<Record<number, number>> = {
  [XXGate.THREE_UP]: 3,
  [XXGate.THREE_DOWN]: 1,
  [XXGate.FOUR_UP]: 4,
  [XXGate.FOUR_DOWN]: 0,
}

/** A winning bet on a gate pays this many times its stake. */
export const XXOdds: Readonly<Record<number, number>> = {
  [XXGate.ODD]: 1,
  [XXGate.EVEN]: 1,
  [XXGate.THREE_UP]: 3,
  [XXGate.THREE_DOWN]: 3,
  [XXGate.FOUR_UP]: 15,
  [XXGate.FOUR_DOWN]: 15,
}

export interface XXResult {
  BigGate: number
  SmallGate: number
  Jackpot?: number
}

export const blacksOf = ({ SmallGate }: XXResult) => blacks[SmallGate] ?? 2

export const xocDia: TableRules<XXResult> = {
  gameId: GameId.XOC_XOC,
  hub: HubName.XocXocHub,
  phases: {
    [XXState.WAITING]: 'pause',
    [XXState.SHAKING]: 'shake',
    [XXState.BETTING]: 'bet',
    [XXState.OPEN_PLATE]: 'open',
    [XXState.SHOW_RESULT]: 'result',
  },
  chips: [100, 500, 1000, 5000, 10_000, 50_000, 100_000, 500_000],
  firstChip: 1000,
  gates: Object.values(XXGate),
  lateFrom: 3,
  nothingToRepeat: nothingToRepeat.usual,
  wins: { after: 'news', seconds: () => 2.5 },
  payout: () => ({ lose: 2, dealerPays: 6, pay: 7 }),
  winners: ({ BigGate, SmallGate }) => [BigGate, SmallGate].map(Number),
}

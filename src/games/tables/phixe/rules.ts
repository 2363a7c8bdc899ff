import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { nothingToRepeat, type TableRules } from '../kit/rules'
import { slotOf } from './track'

export const PhiXeState = { WAITING: 0, BETTING: 1, END_BETTING: 2, OPEN_PLATE: 3, SHOW_RESULT: 4 } as const

/** There is a gold and a silver car of each make. */
export const PhiXeGate = {
  LABO_GOLD: 1,
  FERARY_GOLD: 2,
  MEC_GOLD: 3,
  BMW_GOLD: 4,
  LABO_SILVER: 5,
  FERARY_SILVER: 6,
  MEC_SILVER: 7,
  BMW_SILVER: 8,
} as const

export const carGates: readonly number[] = Object.values(PhiXeGate)

const makes = ['LABO', 'FERARY', 'MEC', 'BMW'] as const

export const makeOf = (gate: number) => makes[(gate - 1) % makes.length]!
export const isGold = (gate: number) => gate <= makes.length
export const carName = (gate: number) => `${makeOf(gate)} ${isGold(gate) ? 'vàng' : 'bạc'}`

export interface PhiXeResult {
  GateID: number
  /** Each gate has four slots on the track. This is the number of the winning one, from 1 to 4. */
  Position: number
}

/** A winning bet pays this many times its stake. */
export const carOdds = 7

export const phiXe: TableRules<PhiXeResult> = {
  gameId: GameId.PHI_XE,
  hub: HubName.PhiXeHub,
  phases: {
    [PhiXeState.WAITING]: 'pause',
    [PhiXeState.BETTING]: 'bet',
    [PhiXeState.END_BETTING]: 'closed',
    [PhiXeState.OPEN_PLATE]: 'open',
    [PhiXeState.SHOW_RESULT]: 'result',
  },
  chips: [100, 500, 1000, 5000, 10_000, 50_000, 100_000, 500_000, 1_000_000],
  firstChip: 1000,
  gates: carGates,
  lateFrom: 0,
  lateToRepeatFrom: 3,
  nothingToRepeat: nothingToRepeat.usual,
  wins: { after: 'news', seconds: () => 2.5 },
  payout: () => ({ lose: 0, dealerPays: 1, pay: 2 }),
  winners: result => (slotOf(result) ? [Number(result.GateID)] : []),
}

/*
 * Supplies the rules by which a TableHouse runs the xocdia table. The number of black coins
 * decides the gates, while four separate dice decide only about the jackpot. A result is drawn or
 * forced, and the dialect then turns each phase of the round into messages for the clients.
 */
import { GameId } from '#core/config/games'
import { MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import type { JackpotDice } from '#games/tables/xocdia/ReelDice'
import { blacksOf, XXGate, XXOdds, type XXResult, XXState, xocDia } from '#games/tables/xocdia/rules'
import { anyFace } from '../chance'
import { service } from '../service'
import { phaseDialect } from './tables/phaseDialect'
import { type HouseRules, TableHouse } from './tables/TableHouse'

/**
 * Two black coins have no small gate, so resultOf falls back to 0 for them.
 */
const smallGates: Readonly<Record<number, number>> = {
  0: XXGate.FOUR_DOWN,
  1: XXGate.THREE_DOWN,
  3: XXGate.THREE_UP,
  4: XXGate.FOUR_UP,
}

interface Drawn extends XXResult {
  /** They decide about the jackpot. */
  dice: JackpotDice
}

/** The result for this number of black coins. */
const resultOf = (blacks: number, face: () => number = anyFace): Drawn => ({
  BigGate: blacks % 2 ? XXGate.ODD : XXGate.EVEN,
  SmallGate: smallGates[blacks] ?? 0,
  dice: { Dice1: face(), Dice2: face(), Dice3: face(), Dice4: face() },
})

/**
 * Each coin is black with a chance of one half, so two black coins come up in 6 of 16 cases and
 * four in 1 of 16.
 */
const fourCoins = () => [0, 1, 2, 3].filter(() => Math.random() < 0.5).length

const { WAITING, SHAKING, BETTING, OPEN_PLATE, SHOW_RESULT } = XXState
const open: readonly number[] = [OPEN_PLATE, SHOW_RESULT]
const speech = phaseDialect<Drawn>({ betting: BETTING, open }, results => [...results].reverse().map(blacksOf))

const houseOf = (jackpot: () => number): HouseRules<Drawn> => ({
  rules: xocDia,
  game: 'xocdia',
  api: 'api/XocDia/',
  phases: [
    { code: WAITING, seconds: 3 },
    { code: SHAKING, seconds: 3 },
    { code: BETTING, seconds: 24 },
    { code: OPEN_PLATE, seconds: 6 },
    { code: SHOW_RESULT, seconds: 10 },
  ],
  draw: () => resultOf(fourCoins()),
  forced: order => {
    // Every die shows 6, which is what isJackpot asks for, while the coins stay random.
    if (order === 'jackpot') return resultOf(fourCoins(), () => 6)
    return typeof order === 'number' && order >= 0 && order <= 4 ? resultOf(order) : null
  },
  isJackpot: ({ dice }) => Object.values(dice).every(face => face === 6),
  odds: (_, gate) => XXOdds[gate] ?? 0,
  // The filter drops zeros, such as the small gate of a result with two black coins.
  play: (gate, result) => ({
    GateID: gate,
    GatesData: xocDia.winners(result).filter(Boolean).join(','),
  }),
  dialect: {
    ...speech,
    // The dice are sent ahead of the phase message, and only once the plate is open. The round is
    // copied to add the jackpot, so the shared result stays unchanged.
    phase: (round, to) => [
      ...(open.includes(round.phase) ? [[MethodHubOnName.MINI_SESSION_INFO, round.result.dice] as const] : []),
      ...speech.phase({ ...round, result: { ...round.result, Jackpot: jackpot() } }, to),
    ],
  },
})

/**
 * `force({ game: 'xocdia', result: 3 })` decides how many of the four coins are black in the next round. With `'jackpot'`
 * its winners share the jackpot.
 */
export default service(SubdomainName.XOC_XOC, tools => {
  // Passed as a function so that each phase message reads the current amount.
  const house = houseOf(() => tools.jackpots.amount(GameId.XOC_XOC, 1))
  void new TableHouse(house, tools)
})

/*
 * Describes the car race to the shared table house: its phases, draw, odds and messages. The house
 * runs the rounds, whose phases add up to 39 seconds, and the functions here turn its state into
 * what the client reads.
 */
import { MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import type { PhaseRecord } from '#games/tables/phixe/pushes'
import { carGates, carOdds, type PhiXeResult, PhiXeState, phiXe } from '#games/tables/phixe/rules'
import { slotOf } from '#games/tables/phixe/track'
import { anyOf } from '../chance'
import { service } from '../service'
import { phaseDialect } from './tables/phaseDialect'
import { type HouseRules, type Round, TableHouse } from './tables/TableHouse'

const { WAITING, BETTING, END_BETTING, OPEN_PLATE, SHOW_RESULT } = PhiXeState
/**
 * The result is told only in these phases. Before them, `recordOf` sends null, so a client cannot
 * see the winner while bets are open.
 */
const open: readonly number[] = [OPEN_PLATE, SHOW_RESULT]

const recordOf = ({ phase, left, id, result }: Round<PhiXeResult>): PhaseRecord => ({
  Phrase: phase,
  Elapsed: left,
  SessionID: id,
  Result: open.includes(phase) ? result : null,
})

/**
 * `map` makes a new list first, so `reverse` does not change the order of the house's own results.
 */
const historyOf = (results: readonly PhiXeResult[]) => results.map(({ GateID }) => ({ GateID })).reverse()

/**
 * An order counts as a result only if `slotOf` finds a place above 0 for it. Otherwise `forced`
 * gives null.
 */
const isResult = (order: unknown): order is PhiXeResult =>
  typeof order === 'object' && order !== null && slotOf(order as PhiXeResult) > 0

const house: HouseRules<PhiXeResult> = {
  rules: phiXe,
  game: 'phixe',
  api: 'api/SuperCar/',
  phases: [
    { code: WAITING, seconds: 4 },
    { code: BETTING, seconds: 18 },
    { code: END_BETTING, seconds: 2 },
    { code: OPEN_PLATE, seconds: 8 },
    { code: SHOW_RESULT, seconds: 7 },
  ],
  winsAfter: 1,
  draw: () => ({ GateID: anyOf(carGates), Position: anyOf([1, 2, 3, 4]) }),
  forced: order => (isResult(order) ? order : null),
  odds: () => carOdds,
  play: (TypeCarID, { GateID }) => ({ TypeCarID, GateID }),
  dialect: {
    ...phaseDialect<PhiXeResult>({ betting: BETTING, open }, historyOf),
    // These two stand after the spread, so they replace entries of the same name from
    // `phaseDialect`.
    joined: (round, bets) => [recordOf(round), historyOf(round.past), null, bets],
    phase: round => [[MethodHubOnName.NOTIFY_CHANGE_PHRASE, recordOf(round)]],
  },
}

/** `force({ game: 'phixe', result: { GateID: 3, Position: 2 } })` decides the winner of the next race. */
export default service(SubdomainName.PHI_XE, tools => {
  const table = new TableHouse(house, tools)
  tools.get('api/SuperCar/GetSoiCau', {}, () => historyOf(table.results))
})

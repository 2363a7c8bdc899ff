/*
 * Describes the dragon and tiger game to `TableHouse`: the phases of a round, how cards are drawn
 * or forced, the odds and the shape of the messages. The two requests at the end read results and
 * bets from that one table.
 */
import { SubdomainName } from '#core/net/subdomains'
import { sumNames } from '#games/tables/dragontiger/pushes'
import {
  DragonTigerBetSide,
  type DragonTigerResult,
  DragonTigerState,
  dragonTiger,
  rankOf,
} from '#games/tables/dragontiger/rules'
import { anyCard, isCard } from '../chance'
import { whole } from '../fields'
import { writtenNow } from '../mails'
import { service } from '../service'
import { stateDialect } from './tables/stateDialect'
import { type HouseRules, TableHouse } from './tables/TableHouse'

const { RONG, HOA, HO } = DragonTigerBetSide
const { BETTING, END_BETTING, RESULT, PREPARE_NEW_SESSION } = DragonTigerState

/** The shoe is shuffled after this many rounds. */
const shoe = 6

/**
 * Only the ranks count, so two different cards such as 5 and 18 can tie.
 */
function resultOf(DragonCard: number, TigerCard: number): DragonTigerResult {
  const difference = rankOf(DragonCard) - rankOf(TigerCard)
  return { Result: difference > 0 ? RONG : difference < 0 ? HO : HOA, DragonCard, TigerCard }
}

const phases = [
  { code: PREPARE_NEW_SESSION, seconds: 3 },
  { code: BETTING, seconds: 26 },
  { code: END_BETTING, seconds: 3 },
  { code: RESULT, seconds: 12 },
]
/**
 * Comes to 44 seconds and dates the past rounds: of three results, the oldest is set 132 seconds
 * back and the newest 44.
 */
const roundSeconds = phases.reduce((sum, { seconds }) => sum + seconds, 0)

/** The oldest first, as they are given. */
const pastRounds = (results: readonly DragonTigerResult[], firstId: number) =>
  results.map((result, i) => ({
    SessionID: firstId + i,
    CreateTime: writtenNow(new Date(Date.now() - (results.length - i) * roundSeconds * 1000)),
    ...result,
  }))

const house: HouseRules<DragonTigerResult> = {
  rules: dragonTiger,
  game: 'dragontiger',
  api: 'api/DragonTiger/',
  phases,
  winsAfter: 3,
  draw: () => resultOf(anyCard(), anyCard()),
  // An order that is not exactly two valid cards gives null instead of a result.
  forced: order =>
    Array.isArray(order) && order.length === 2 && order.every(isCard) ? resultOf(order[0]!, order[1]!) : null,
  odds: (_, gate) => (gate === HOA ? 8 : 1),
  play: (gate, { Result }) => ({ BetSide: gate, Result }),
  dialect: stateDialect({
    showing: RESULT,
    sumNames,
    // True for the rounds 6, 12, 18 and so on.
    more: ({ id }) => ({ IsShuffler: id % shoe === 0 }),
    // The values go out by position, so their order matters: `id` is the first parameter but the
    // third value.
    betUser: (id, amount, gate, balance) => [amount, gate, id, balance],
    history: pastRounds,
  }),
}

/**
 * `force({ game: 'dragontiger', result: [13, 1] })` decides the dragon's and the tiger's card of the next round. The
 * numbers are 1 to 52.
 */
export default service(SubdomainName.DRAGON_TIGER, tools => {
  const table = new TableHouse(house, tools)
  tools.get('api/DragonTiger/GetSoiCau', {}, () => {
    // The first id belongs to the oldest result. In round 100 with three results the ids are 97,
    // 98 and 99, and the reversed list starts with 99.
    const { results, round } = table
    return pastRounds(results, round.id - results.length).reverse()
  })
  tools.get('api/DragonTiger/GetSessionInfo', { sessionId: whole }, ({ input }) => table.betsOf(input.sessionId))
})

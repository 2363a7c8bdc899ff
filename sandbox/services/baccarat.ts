/*
 * Gives a table house what it needs to run baccarat. Cards are numbers from 1 to 52, drawn at
 * random or forced by the operator, and `dealFrom` turns them into both hands and the gates that
 * win. TableHouse gets this together with the phases, the odds and the form of the messages, and
 * the route at the end serves the past results of that same table.
 */
import { SubdomainName } from '#core/net/subdomains'
import { sumNames } from '#games/tables/baccarat/pushes'
import {
  BacaratBetSite,
  BacaratMapGameState,
  type BaccaratResult,
  baccarat,
  handsOf,
  scoreOf,
  wonGates,
} from '#games/tables/baccarat/rules'
import { anyCard, isCard } from '../chance'
import { service } from '../service'
import { stateDialect } from './tables/stateDialect'
import { type HouseRules, TableHouse } from './tables/TableHouse'

const { PLAYER_PAIR, PLAYER, TIE, BANKER, BANKER_PAIR } = BacaratBetSite
const { BETTING, END_BETTING, SHOW_RESULT, PREPARE_NEW_ROUD } = BacaratMapGameState

/**
 * Ranks repeat every 13 cards: 1 and 14 both give 1, and 13 gives 13.
 */
const rankOf = (card: number) => ((card - 1) % 13) + 1
const isPair = ([one = 0, two = 0]: readonly number[]) => rankOf(one) === rankOf(two)

/** Whether the banker takes a third card. It depends on his score and on the player's third card. */
function bankerDraws(score: number, third: number | null) {
  if (third === null) return score <= 5
  const value = scoreOf([third])
  if (score <= 2) return true
  if (score === 3) return value !== 8
  if (score === 4) return value >= 2 && value <= 7
  if (score === 5) return value >= 4 && value <= 7
  return score === 6 && (value === 6 || value === 7)
}

/** Deals both hands from these cards, with the rules for the third card. */
export function dealFrom(cards: readonly number[]): BaccaratResult {
  const [p1 = 1, b1 = 2, p2 = 3, b2 = 4, ...rest] = cards
  const player = [p1, p2]
  const banker = [b1, b2]
  // Depends on the first two cards of each hand, so it is settled before a third one is added.
  const isNatural = scoreOf(player) >= 8 || scoreOf(banker) >= 8
  if (!isNatural && scoreOf(player) <= 5) player.push(rest.shift() ?? 5)
  // The player draws first, because the banker's rule looks at the player's third card. With [1,
  // 2, 14, 3] the player has 2 and gets the fallback 5, which makes 7. The banker has 5, may draw
  // against a 5, and the fallback 6 leaves him with 1.
  if (!isNatural && bankerDraws(scoreOf(banker), player[2] ?? null)) banker.push(rest.shift() ?? 6)
  const [mine, his] = [scoreOf(player), scoreOf(banker)]
  // The winner or the tie comes before the pairs, because the history takes its main gate from the
  // first place.
  const gates = [
    mine > his ? PLAYER : mine < his ? BANKER : TIE,
    ...(isPair(player) ? [PLAYER_PAIR] : []),
    ...(isPair(banker) ? [BANKER_PAIR] : []),
  ]
  return {
    GateData: gates.join(','),
    PlayerCard1: p1,
    PlayerCard2: p2,
    PlayerCard3: player[2] ?? 0,
    BankerCard1: b1,
    BankerCard2: b2,
    BankerCard3: banker[2] ?? 0,
  }
}

const sixCards = () => Array.from({ length: 6 }, anyCard)

const odds: Readonly<Record<number, number>> = {
  [PLAYER_PAIR]: 11,
  [PLAYER]: 1,
  [TIE]: 8,
  [BANKER]: 0.95,
  [BANKER_PAIR]: 11,
}

const house: HouseRules<BaccaratResult> = {
  rules: baccarat,
  game: 'baccarat',
  api: 'api/Baccarat/',
  phases: [
    { code: PREPARE_NEW_ROUD, seconds: 4 },
    { code: BETTING, seconds: 22 },
    { code: END_BETTING, seconds: 3 },
    { code: SHOW_RESULT, seconds: 18 },
  ],
  winsAfter: 2,
  draw: () => dealFrom(sixCards()),
  // Anything but a list of at least four valid cards gives null. Four are enough, since `dealFrom`
  // has fallbacks for the third cards.
  forced: order => (Array.isArray(order) && order.length >= 4 && order.every(isCard) ? dealFrom(order) : null),
  odds: (_, gate) => odds[gate] ?? 0,
  play: (gate, { GateData }) => ({ BetGateID: gate, GateData }),
  dialect: stateDialect({
    showing: SHOW_RESULT,
    sumNames,
    betUser: (id, amount, gate, balance) => [id, amount, gate, balance],
    // The copy keeps `reverse` from turning round the list that was passed in.
    history: results =>
      [...results].reverse().map(result => {
        const { player, banker } = handsOf(result)
        const gates = wonGates(result)
        return {
          BigGateIDWin: gates[0],
          IsPlayerPair: gates.includes(PLAYER_PAIR),
          IsBankerPair: gates.includes(BANKER_PAIR),
          HandValue: Math.max(scoreOf(player), scoreOf(banker)),
        }
      }),
  }),
}

/**
 * `force({ game: 'baccarat', result: [1, 2, 14, 3] })` decides the cards of the next round, in the order in which they
 * are dealt: player, banker, player, banker, then third cards. The numbers are 1 to 52.
 */
export default service(SubdomainName.BACCARAT, tools => {
  const table = new TableHouse(house, tools)
  tools.get('api/Baccarat/GetSoiCau', {}, () => house.dialect.history(table.results, 0)[1])
})

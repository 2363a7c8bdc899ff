/*
 * Builds the rules of a three-dice table and hands them to TableHouse, together with the shape of
 * each push. Round data passes through recordOf on its way to clients, and the same history
 * builder also serves the HTTP list of past results.
 */
import { GameId } from '#core/config/games'
import { MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { type PhaseRecord, sumNames } from '#games/tables/baucua/pushes'
import { BauCuaPharse, type BauCuaResult, bauCua, diceOf } from '#games/tables/baucua/rules'
import { anyDice, type Dice, isDice } from '../chance'
import { service } from '../service'
import { namedSums } from './tables/stateDialect'
import { type HouseRules, type Round, TableHouse } from './tables/TableHouse'

const { Waiting, Shaking, Betting, EndBetting, OpenPlate, ShowResult } = BauCuaPharse

const resultOf = ([Dice1, Dice2, Dice3]: Dice, Jackpot: number): BauCuaResult => ({
  Dice1,
  Dice2,
  Dice3,
  Jackpot,
})

/**
 * Result stays null until the plate opens, so a client that reads the record while bets are taken
 * cannot see the dice.
 */
const recordOf = ({ phase, id, result, bets }: Round<BauCuaResult>): PhaseRecord => ({
  Phrase: phase,
  SessionID: id,
  Result: phase === OpenPlate || phase === ShowResult ? result : null,
  ...namedSums(sumNames, bets),
})

const houseOf = (jackpot: () => number): HouseRules<BauCuaResult> => ({
  rules: bauCua,
  game: 'baucua',
  api: 'api/BauCua/',
  phases: [
    { code: Waiting, seconds: 3 },
    { code: Shaking, seconds: 3 },
    { code: Betting, seconds: 24 },
    { code: EndBetting, seconds: 2 },
    { code: OpenPlate, seconds: 6 },
    { code: ShowResult, seconds: 9 },
  ],
  winsAfter: 2,
  draw: () => resultOf(anyDice(), jackpot()),
  forced: order => (isDice(order) ? resultOf(order, jackpot()) : null),
  // Counts the dice that show the chosen face: with 2, 2 and 5, gate 2 gives 2, gate 5 gives 1 and
  // any other gate gives 0.
  odds: (result, gate) => diceOf(result).filter(face => face === gate).length,
  play: (gate, { Dice1, Dice2, Dice3 }) => ({ GateID: gate, Dice1, Dice2, Dice3 }),
  dialect: {
    joined: (round, bets, own) => [
      recordOf(round),
      null,
      own.map(([BetSide, SummaryBet]) => ({ BetSide, SummaryBet })),
      bets,
    ],
    phase: round => [[MethodHubOnName.SESSION_INFO, recordOf(round)]],
    second: ({ phase, left }) => (phase === Betting ? [[MethodHubOnName.UPDATE_ROOM_TIME, left]] : []),
    taken: ({ accountId, gate, value }, balance, isOwn, total) =>
      isOwn
        ? [
            MethodHubOnName.BET_SUCCESS,
            { BetValue: value, BetSide: gate, SummaryBet: total, AccountID: accountId },
            balance,
          ]
        : [MethodHubOnName.PLAYER_BET, accountId, value, gate, balance],
    // Copies the list before reversing it, because reverse works in place and would turn round the
    // table's own results.
    history: results => [
      MethodHubOnName.GAME_HISTORY,
      [...results].reverse().map(result => {
        const [FirstDice, SecondDice, ThirdDice] = diceOf(result)
        return { FirstDice, SecondDice, ThirdDice }
      }),
    ],
  },
})

/** `force({ game: 'baucua', result: [2, 2, 5] })` decides the dice of the next round. */
export default service(SubdomainName.BAUCUA, tools => {
  // A function, not a number, so that each draw puts the jackpot of that moment into its result.
  const house = houseOf(() => tools.jackpots.amount(GameId.BAUCUA, 1))
  const table = new TableHouse(house, tools)
  // Index 1 takes the list out of the push, whose first element is the method name.
  tools.get('api/BauCua/GetSoiCau', {}, () => house.dialect.history(table.results, 0)[1])
})

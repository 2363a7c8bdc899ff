/*
 * Describes a sic bo table for `TableHouse`, which runs the rounds. Dice, drawn or forced, become
 * a `Drawn` record in `resultOf`; `odds` values each gate from it, and the dialect turns it into
 * messages. Its `proof` goes out first as a hash and in clear only in SHOW_RESULT, so players can
 * check that the dice were fixed beforehand.
 */
import { createHash, randomBytes } from 'node:crypto'
import { SubdomainName } from '#core/net/subdomains'
import { type Dice, oddsOf, sicboGates } from '#games/tables/sicbo/gates'
import { diceOf, type SicboResult, SicboState, sicbo } from '#games/tables/sicbo/rules'
import { anyDice, isDice } from '../chance'
import { service } from '../service'
import { phaseDialect } from './tables/phaseDialect'
import { type HouseRules, TableHouse } from './tables/TableHouse'

const { WAITING, SHAKING, BETTING, OPEN_PLATE, SHOW_RESULT } = SicboState

/** The text whose hash is published before the bets. */
interface Drawn extends SicboResult {
  proof: string
}

/**
 * Three dice have only 216 ordered results, so a hash of them alone could be found by trying all.
 * The 12 random bytes prevent this: 3, 5, 6 gives `3-5-6:` and 24 hex digits.
 */
function resultOf(dice: Dice): Drawn {
  const [Dice1, Dice2, Dice3] = dice
  const winning = sicboGates.filter(({ bet }) => oddsOf(bet, dice) > 0)
  return {
    Dice1,
    Dice2,
    Dice3,
    AllGate: winning.map(({ id }) => id).join(','),
    proof: `${dice.join('-')}:${randomBytes(12).toString('hex')}`,
  }
}

/**
 * The phases add up to a round of 50 seconds: 3 + 3 + 28 + 6 + 10.
 */
const house: HouseRules<Drawn> = {
  rules: sicbo,
  game: 'sicbo',
  api: 'api/SBXocDia/',
  phases: [
    { code: WAITING, seconds: 3 },
    { code: SHAKING, seconds: 3 },
    { code: BETTING, seconds: 28 },
    { code: OPEN_PLATE, seconds: 6 },
    { code: SHOW_RESULT, seconds: 10 },
  ],
  draw: () => resultOf(anyDice()),
  forced: order => (isDice(order) ? resultOf(order) : null),
  odds: (result, gate) => {
    const bet = sicboGates.find(({ id }) => id === gate)?.bet
    // An unknown gate gives 0, the same as a gate that lost.
    return bet ? oddsOf(bet, diceOf(result)) : 0
  },
  play: (gate, result) => ({ GateID: gate, ChipsData: diceOf(result).join(',') }),
  dialect: phaseDialect(
    { betting: BETTING, open: [OPEN_PLATE, SHOW_RESULT] },
    results => [...results].reverse().map(result => diceOf(result).join(',')),
    ({ result, phase }) => ({
      Md5Encript: createHash('md5').update(result.proof).digest('hex'),
      Md5Decript: phase === SHOW_RESULT ? result.proof : null,
    }),
  ),
}

/** `force({ game: 'sicbo', result: [3, 5, 6] })` decides the dice of the next round. */
export default service(SubdomainName.SIC_BO, tools => void new TableHouse(house, tools))

/*
 * Plays 24 random rounds at each of six live tables against a simulated portal, with bets,
 * repeats, failing bet requests and lost connections. The portal's clock and the client's loop
 * move together, one second per pass. At the end of each round a second account sits down again,
 * and what it is told about the bets is compared with the totals and own bets that the table
 * holds. The player's balance is compared with the one from the account request. The random
 * choices come from a fixed seed, so every table starts from the same sequence.
 */
import { expect, it } from 'vitest'
import { BalanceController } from '#core/balance/BalanceController'
import { gameTitle } from '#core/config/games'
import type { Pushes } from '#core/net/HubSession'
import { labelOfHub } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { loop } from '#engine/loop'
import { numbersFrom } from '#sandbox/seeded'
import { soon, useTables } from '#sandbox/services/tables/testing'
import { TestClient, type TestWindow } from '#sandbox/testing'
import { baccaratPushes } from '../baccarat/pushes'
import { baccarat } from '../baccarat/rules'
import { bauCuaPushes } from '../baucua/pushes'
import { bauCua } from '../baucua/rules'
import { dragonTigerPushes } from '../dragontiger/pushes'
import { dragonTiger } from '../dragontiger/rules'
import { phiXePushes } from '../phixe/pushes'
import { phiXe } from '../phixe/rules'
import { SicboState, sicbo } from '../sicbo/rules'
import { XXState, xocDia } from '../xocdia/rules'
import { totalsOf } from './bets'
import type { LiveTable } from './LiveTable'
import { phasePushes } from './phasePushes'
import type { TableRules } from './rules'
import { type BetRecord, betsOf } from './tablePushes'

/**
 * One table under test. Without `told`, the bets are read from the first argument of BET_SESSION.
 */
interface Storm {
  // biome-ignore lint/suspicious/noExplicitAny: each table has a result of its own
  rules: TableRules<any>
  // biome-ignore lint/suspicious/noExplicitAny: as above
  pushes: (table: LiveTable<any>) => Pushes
  /** Seconds of a whole round. */
  round: number
  /** Which push contains the bets on the table when somebody sits down, and the number of its argument. */
  told?: readonly [MethodHubOnName, number]
}

/** Every live table must survive the same random bets, refusals and lost connections. */
const storms: Storm[] = [
  { rules: xocDia, pushes: table => phasePushes(table, XXState.OPEN_PLATE), round: 46 },
  { rules: baccarat, pushes: baccaratPushes, round: 47 },
  { rules: dragonTiger, pushes: dragonTigerPushes, round: 44 },
  { rules: sicbo, pushes: table => phasePushes(table, SicboState.OPEN_PLATE), round: 50 },
  { rules: phiXe, pushes: table => phiXePushes(table, () => {}), round: 39, told: [MethodHubOnName.JOIN_GAME, 4] },
  { rules: bauCua, pushes: bauCuaPushes, round: 47, told: [MethodHubOnName.JOIN_GAME, 4] },
]

/**
 * Also the lower limit for the number of bet requests at the end: on average more than one per
 * round.
 */
const rounds = 24
const tables = useTables()

/** Another player sits down again and thereby learns all bets of the round. */
async function truth(observer: TestWindow, [push, at]: readonly [MethodHubOnName, number]) {
  await observer.call(MethodHubName.PLAY_NOW)
  const told = await observer.push(push)
  // The index counts from 0, so 4 means the fifth argument of the push.
  return betsOf(told[at] as BetRecord[][])
}

/**
 * A map keeps the order in which its gates were added, and that can differ between the two sides.
 * Sorting by gate makes equal sums give equal JSON.
 */
const sorted = (totals: ReadonlyMap<number, number>) => [...totals].sort(([a], [b]) => a - b)

it.each(storms.map(storm => ({ ...storm, name: gameTitle(storm.rules.gameId) })))(
  '$name: after refusals, drops and silence the table shows what its server knows',
  async storm => {
    const { rules, pushes, round, told = [MethodHubOnName.BET_SESSION, 0] } = storm
    const seed = 20_261_223
    const random = numbersFrom(seed)
    const label = labelOfHub(rules.hub)!
    const { portal } = tables
    // The observer uses another account than the player, so the drops for demo01 below do not name
    // it.
    const observer = await (await new TestClient(portal.address, 'other').signIn('demo02')).open(label, rules.hub)
    await observer.call(MethodHubName.ENTER_LOBBY)
    const { session, table, player, id } = await tables.sitDown(rules, pushes)

    /** Bets that the player has asked for. */
    let asked = 0
    // For a round of 46 seconds this makes 24 * 46 = 1104 passes.
    for (let second = 0; second < rounds * round; second++) {
      portal.control.pass({ seconds: 1 })
      loop.step(1)
      // One draw chooses the action of this second: 12% bet, 2% repeat, 2% set a fault for bet
      // requests, 0.3% cut the connection. In the other seconds nothing is done.
      const dice = random()
      if (dice < 0.12) {
        // Picks one of the first four chips, index 0 to 3, so each table needs at least four.
        table.chooseChip(rules.chips[Math.floor(random() * 4)]!)
        table.bet(rules.gates[Math.floor(random() * rules.gates.length)]!)
        // Counts the attempt even if the table sends no request for it, for example outside the
        // betting phase. `asked` is therefore an upper limit.
        asked++
      } else if (dice < 0.14) {
        const pieces = table.repeat(random() < 0.5 ? 1 : 2)
        // Each piece is sent as a request of its own, so each one counts.
        asked += pieces.length
        for (const piece of pieces) table.send(piece)
      } else if (dice < 0.16)
        portal.control.fault({
          target: `${rules.hub}/Bet`,
          kind: random() < 0.5 ? 'refuse' : 'ignore',
          code: -504,
          message: '',
        })
      else if (dice < 0.163) {
        // The table may be connected again a moment later.
        const cut = new Promise<void>(done => {
          // The listener must be there before the drop. Otherwise the change could pass unnoticed
          // and the wait for `cut` would never end.
          const leave = table.on('change', () => {
            if (table.state.isConnected) return
            leave()
            done()
          })
        })
        portal.control.drop({ hub: rules.hub, account: 'demo01', forget: random() < 0.5 })
        await cut
      }
      // Pending promises and messages need real time to arrive; moving the simulated clock does
      // not give them any.
      await new Promise(done => setTimeout(done, 2))
      // Compares only in the last second of a round: with 46 seconds, at second 45, 91 and so on.
      if (second % round !== round - 1) continue
      // A fault that is still set must not reach into the next round.
      portal.control.clearFaults()
      if (!table.state.isConnected) {
        session.connection.open()
        await soon(() => table.state.isConnected).toBe(true)
      }
      await soon(async () => {
        loop.step(1)
        const known = await truth(observer, told)
        const own = known.filter(({ accountId }) => accountId === id)
        const { Balance } = (await player.get('velq./api/Account/GetAccountInfo')).AccountInfo
        // Separate fields show in a failure which of the three has drifted. `balance` is the
        // server's amount minus the client's, so its sign tells who has more.
        return {
          totals: JSON.stringify(sorted(table.state.totals)) === JSON.stringify(sorted(totalsOf(known))),
          own: JSON.stringify(sorted(totalsOf(table.ownBets))) === JSON.stringify(sorted(totalsOf(own))),
          balance: Balance - BalanceController.getBalance(),
        }
      }).toEqual({ totals: true, own: true, balance: 0 })
    }
    // Without enough requests, the comparisons above could pass on empty tables. More requests
    // than `asked` would mean that the client has sent some by itself.
    const known = portal.control.calls({ target: `${rules.hub}/Bet` })
    expect(known.length).toBeGreaterThan(rounds)
    expect(known.length).toBeLessThanOrEqual(asked)
    await observer.close()
  },
)

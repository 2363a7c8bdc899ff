/*
 * Plays rounds against a real sandbox and moves its clock by hand. Both tests share one sandbox,
 * so rounds and history of the first are still there in the second. Results are forced before time
 * passes, because they apply to coming rounds.
 */
import { expect, it } from 'vitest'
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { XXGate } from '#games/tables/xocdia/rules'
import { TestClient, useSandbox } from '../testing'

const sandbox = useSandbox()

it('tells the newest result first, for a board with room for the last forty', async () => {
  const client = await new TestClient(sandbox.address).signIn('demo01')
  const table = await client.open('mxocdia.', HubName.XocXocHub)
  await table.call(MethodHubName.PLAY_NOW)
  const history = async () => (await table.push(MethodHubOnName.GAME_HISTORY))[0]
  const before = await history()
  for (const result of [4, 3]) sandbox.control.force({ game: 'xocdia', result })
  // The round that runs already has its own result.
  sandbox.control.pass({ seconds: 140 })
  // Drops the push of the round that was already running. The next two belong to the forced 4 and
  // 3, and the array below awaits them in that order.
  await history()
  expect([(await history())[0], await history()]).toEqual([4, [3, 4, expect.any(Number), ...before]])
})

it('lets the winners of a round share the jackpot', async () => {
  const client = await new TestClient(sandbox.address).signIn('demo01')
  const table = await client.open('mxocdia.', HubName.XocXocHub)
  await table.call(MethodHubName.PLAY_NOW)
  sandbox.control.force({ game: 'xocdia', result: 'jackpot' })
  // The round that runs already has its own result, and bets are taken after the first six seconds of the next one.
  sandbox.control.pass({ seconds: 46 + 7 })
  // The forced jackpot leaves the coins to chance, so a bet on each side makes sure that one wins.
  for (const gate of [XXGate.ODD, XXGate.EVEN]) await table.call(MethodHubName.BET, 1000, gate)
  // Counted from the start of a round, 7 + 34 = 41 seconds falls into SHOW_RESULT, which lasts
  // from 36 to 46.
  sandbox.control.pass({ seconds: 34 })
  const [won] = await table.push(MethodHubOnName.WIN_RESULT)
  expect(won.Award).toBeGreaterThan(1_000_000)
  const plays: { Award: number }[] = await client.get('mxocdia./api/XocDia/GetHistory')
  expect(plays.slice(0, 2).reduce((sum, { Award }) => sum + Award, 0)).toBe(won.Award)
  const funds = await client.get('velq./api/Jackpot/GetJackpotInfo', { roomId: '-1' })
  expect(funds.GameList).toContainEqual(
    expect.objectContaining({ GameID: Number(GameId.XOC_XOC), JackpotFund: 50_000_000 }),
  )
})

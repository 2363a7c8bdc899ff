/*
 * Plays rounds against a running sandbox and checks the refund after a tie and the count of
 * players. `control` sets the cards and moves the clock, so no test waits for a real round.
 */
import { expect, it } from 'vitest'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { DragonTigerBetSide } from '#games/tables/dragontiger/rules'
import { TestClient, useSandbox } from '../testing'

const sandbox = useSandbox()
const sitDown = async (name: string) => {
  const client = await new TestClient(sandbox.address, name).signIn(name)
  const table = await client.open('dragon.', HubName.DragonTigerHub)
  await table.call(MethodHubName.PLAY_NOW)
  return { client, table }
}
const balanceOf = async (client: TestClient) =>
  (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo.Balance

// The forced cards 5 and 18 lie 13 apart and have the same rank, which makes the tie.
it('gives stakes on both beasts back after a tie, and does not call that a win', async () => {
  const { client, table } = await sitDown('demo01')
  const before = await balanceOf(client)
  // The round that runs already has its own result.
  sandbox.control.force({ game: 'dragontiger', result: [5, 18] })
  // A whole round takes 3 + 26 + 3 + 12 = 44 seconds. The other 4 get past the 3 seconds of
  // preparation, so the bet falls into the betting time.
  sandbox.control.pass({ seconds: 44 + 4 })
  await table.call(MethodHubName.BET, 5000, DragonTigerBetSide.RONG)
  // 4 + 40 seconds reach the end of the round, so its result is out by then.
  sandbox.control.pass({ seconds: 40 })
  expect(await table.push(MethodHubOnName.WIN_RESULT)).toEqual([{ Award: 0, Balance: before }])
  const [play] = await client.get('dragon./api/DragonTiger/GetHistory')
  expect(play).toMatchObject({ Bet: 5000, Refund: 5000, Award: 0 })
})

it('tells everybody when another player has come', async () => {
  const { table } = await sitDown('demo01')
  const [alone] = await table.push(MethodHubOnName.SUMMARY_PLAYER)
  await sitDown('demo02')
  sandbox.control.pass({ seconds: 1 })
  await expect.poll(async () => (await table.push(MethodHubOnName.SUMMARY_PLAYER))[0]).toBe(alone + 1)
})

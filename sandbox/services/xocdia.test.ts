import { expect, it } from 'vitest'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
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
  await history()
  expect([(await history())[0], await history()]).toEqual([4, [3, 4, expect.any(Number), ...before]])
})

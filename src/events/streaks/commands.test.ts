/*
 * Checks the streak ranking against the sandbox portal. The test plays one winning bet over the
 * hub, then reads the periods and the rankings through the portal commands and compares the
 * counts. The sandbox's control forces the dice and moves the clock, so the outcome is fixed.
 */
import { beforeAll, expect, it } from 'vitest'
import { configure } from '#core/config/settings'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { ServerConnector } from '#core/net/ServerConnector'
import { TestClient, useSandbox } from '#sandbox/testing'
import { CordType, TXGetEventHonorsCommand, TXGetEventSearchBoxCommand } from './commands'

const portal = useSandbox()
beforeAll(() => {
  configure({ address: `${portal.address}/{label}` })
})

async function periodsOf(type: CordType) {
  const answer = await TXGetEventSearchBoxCommand.execute()
  if (!answer.ok) throw new Error(answer.message)
  // The server sends the kind as a number, while `CordType` holds text, so 1 has to become '1' to
  // match.
  return answer.data.filter(({ CordWinOrLost }) => String(CordWinOrLost) === type)
}

async function honorsOf(cordType: CordType, recallCode: number) {
  const answer = await TXGetEventHonorsCommand.execute({ cordType, recallCode })
  if (!answer.ok) throw new Error(answer.message)
  return answer.data
}

it('counts only the streaks of the present period and of the same kind', async () => {
  const player = await new TestClient(portal.address).signIn('demo01')
  ServerConnector.setToken(player.token)
  const table = await player.open('taixiu.', HubName.LuckyDiceHub)
  await table.call(MethodHubName.ENTER_LOBBY)
  portal.control.force({ game: 'taixiu', result: [6, 5, 4] })
  await table.call(MethodHubName.BET, 50_000, 0, 1)
  await table.push(MethodHubOnName.CORD_ACCOUNT_INFO)
  portal.control.pass({ seconds: 80 })
  expect(await table.push(MethodHubOnName.CORD_ACCOUNT_INFO)).toMatchObject([{ CordWin: 1 }])

  const [running, past] = await periodsOf(CordType.WIN)
  // Turn 0 comes first, followed by the latest finished period, here the fifth.
  expect([running?.Turn, past?.Turn]).toEqual([0, 5])
  const own = await honorsOf(CordType.WIN, running!.RecallCode)
  expect(own.CountCord).toBe(1)
  // `TopNo` counts from 1 and the list from 0, so first place is found at index 0.
  expect(own.LstEventHonors?.[own.TopNo - 1]?.CountCord).toBe(1)
  expect(await honorsOf(CordType.WIN, past!.RecallCode)).toMatchObject({ CountCord: 0, TopNo: 0 })
  expect(await honorsOf(CordType.LOSE, running!.RecallCode)).toMatchObject({ CountCord: 0, TopNo: 0 })
})

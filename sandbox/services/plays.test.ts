/*
 * Plays across several services with one signed-in client and checks that stakes, free spins and
 * bombs appear with the same figures elsewhere. The tests share one account, so balance, points
 * and wheel turns carry over from test to test. Where luck would matter, a result is forced before
 * the call that uses it.
 */
import { beforeAll, expect, it } from 'vitest'
import { GameId, getGameName } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { gameNames } from '#payments/history/gameNames'
import { historyNameOf } from '../games'
import { TestClient, useSandbox } from '../testing'

const { FREE_SPIN, PLAY_NOW, SPIN } = MethodHubName
const { JOIN_GAME, RESULT_FREE_SPIN, RESULT_SPIN } = MethodHubOnName
const lines = Array.from({ length: 25 }, (_, i) => i + 1).join()
const highest = 4

/**
 * A name without an entry in `gameNames` is shown as it is.
 */
const shownGame = (name: string) => gameNames[name] ?? name

const sandbox = useSandbox()
let client: TestClient
beforeAll(async () => {
  client = await new TestClient(sandbox.address).signIn()
})

const account = async () => (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo
/**
 * Only one row is requested, so the tests rely on the latest play being first.
 */
const lastPlay = async () =>
  (await client.get('api./api/v1/games/histories', { page: '1', rows: '1' })).data.data[0] as Record<string, string>

/** Opens a game and returns the first state that it sends. */
async function enter(label: string, hub: HubName, room: number) {
  const window = await client.open(label, hub)
  await window.call(PLAY_NOW, room)
  const [state] = await window.push(JOIN_GAME)
  return { window, state }
}

/**
 * The wheel grants three turns for each account, and this file uses two. A test that needs more
 * than one further turn would be refused, and this helper does not look at the reply.
 */
async function turnWheel(freeSpins: number) {
  sandbox.control.force({ game: 'luckywheel', result: [2, freeSpins] })
  const [PrivateKey] = await client.get(`${SubdomainName.VQMM}/api/luckyrotation/GetCaptcha`)
  const Captcha = sandbox.control.captcha({ id: PrivateKey })
  await client.post(`${SubdomainName.VQMM}/api/luckyrotation/Spin`, { Captcha, PrivateKey, DeviceID: 1 })
}

it('a stake gives VIP points, and the history has its game and its amount', async () => {
  const before = await account()
  const { window } = await enter(SubdomainName.ZEV_ORO, HubName.EgyptHub, highest)
  sandbox.control.force({ game: GameId.ZEV_ORO, result: 'lose' })
  await window.call(SPIN, lines, 1)
  await window.push(RESULT_SPIN)
  // All 25 lines are played for 250,000 in total, and 25 points are expected: one for every
  // 10,000.
  expect((await account()).VP).toBe(before.VP + 25)
  const { bet_value, game, prize_value } = await lastPlay()
  expect([shownGame(game!), bet_value, prize_value]).toEqual(['Hải Tặc', '250.000', '0'])
})

it('the client shows the name that players know for each game in the history', () => {
  const named = Object.values(GameId).filter(id => getGameName(id) && id !== GameId.VQMM && id !== GameId.XOC_XOC)
  expect(named.map(id => shownGame(historyNameOf(id)))).toEqual(named.map(getGameName))
})

it('free spins from the lucky wheel wait in their game and cost nothing', async () => {
  // The wheel must turn before the game is entered, because the free spins are read from the state
  // sent on joining.
  await turnWheel(4)
  const { state } = await enter(SubdomainName.DADER77, HubName.Dader77Hub, 1)
  expect(state.EventFreeSpin).toBe(10)

  await turnWheel(1)
  const { state: joined, window } = await enter(SubdomainName.ZEV_ORO, HubName.EgyptHub, 1)
  expect(joined.SpinData.TotalFreeSpin).toBe(5)
  // Read after the wheel has turned, since its money prize also changes the balance. What remains
  // to compare is the free spin alone.
  const { Balance } = await account()
  sandbox.control.force({ game: GameId.ZEV_ORO, result: 'lose' })
  await window.call(FREE_SPIN)
  const [{ SpinData }] = await window.push(RESULT_FREE_SPIN)
  expect([SpinData.TotalFreeSpin, (await account()).Balance]).toEqual([4, Balance])
})

it('the ranking of the bomb race has the same figures for a player as his game', async () => {
  const { window } = await enter(SubdomainName.BLOCK_BUSTER, HubName.BlockBusterHub, 1)
  sandbox.control.force({ game: 'tq', result: { grid: [1, 1, 1, 1, 1, 1, 1, 1, 1], kernel: [8, 8] } })
  await window.call(SPIN, 1)
  await window.push(RESULT_SPIN)
  const race = (path: string, query = {}) => client.get(`${SubdomainName.BLOCK_BUSTER}/api/KingBoom/${path}`, query)
  const { Position, TotaBoom } = await race('GetAccountInfo')
  // This is the account's first spin in the race, so the total comes from it alone. Among the
  // invented rivals only the one with 60 bombs has more than 54, which puts the player second.
  expect(TotaBoom).toBe(54)
  const times: { IsActive: boolean; TimeID: number; TimeName: string }[] = await race('GetKbTime')
  // The days come before the times in the reply, and one of each is active, so the first match is
  // today and the second is the running race.
  const [day, time] = times.filter(({ IsActive }) => IsActive)
  // Both values must name the running race. For another day or time, the ranking leaves real
  // players out and gives position 0.
  const ranking = await race('GetKbRanking', { topCount: '100', timeId: String(time!.TimeID), forDate: day!.TimeName })
  expect(ranking).toMatchObject({ Position, TotalBoom: TotaBoom })
  expect(ranking.LstTop[Position - 1]).toMatchObject({ Username: (await account()).AccountName, TotalBoom: TotaBoom })
})

/*
 * Checks the lobby from outside, with signed-in clients that talk to a running sandbox over
 * requests and hubs. Balances and funds are read before an action and compared afterwards, so the
 * order of the steps inside a test matters. A small invented game stands in for a real one where a
 * certain win is needed.
 */
import { expect, it } from 'vitest'
import { GameId } from '#core/config/games'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import { service } from '../service'
import { TestClient, useSandbox } from '../testing'

/** In this game every spin wins the jackpot of room 2. */
const luckyGame = service('egypt.', ({ hub, jackpots }) => {
  // What `win` returns goes back to the caller as `R`, which the first test compares with the
  // fund.
  hub(HubName.EgyptHub).on(MethodHubName.SPIN, [], from => jackpots.win(from.player, GameId.ZEV_ORO, 2))
})

const sandbox = useSandbox({ services: [luckyGame] })

const as = (userName: string) => new TestClient(sandbox.address).signIn(userName)
const balanceOf = async (client: TestClient) =>
  (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo.Balance as number

it('pays a jackpot, starts it again and tells everybody', async () => {
  const [winner, other] = [await as('demo01'), await as('demo02')]
  // Opened before the spin, because the message about the jackpot goes out at that moment and this
  // player must already be listening.
  const portal = await other.open('velq.', HubName.PortalHub)
  const fund = async () => {
    // A negative room asks for all rooms, so the right one has to be picked from the list.
    const { GameList } = await winner.get('velq./api/Jackpot/GetJackpotInfo', { roomId: '-1' })
    return GameList.find((each: { GameID: number; RoomID: number }) => each.GameID === 4 && each.RoomID === 2)
      .JackpotFund
  }
  const [before, balance] = [await fund(), await balanceOf(winner)]
  const { R: won } = await (await winner.open('egypt.', HubName.EgyptHub)).call(MethodHubName.SPIN)
  expect(won).toBe(before)
  expect(await balanceOf(winner)).toBe(balance + before)
  // The fund starts again from a lower value, so it must now be below what was paid.
  expect(await fund()).toBeLessThan(before)
  const record = { NickName: 'DaiGia01', JackpotValue: before, GameName: 'Ai Cập' }
  expect(await portal.push(MethodHubOnName.EFFECT_JACKPOT_ALL)).toEqual([record])
  const { List } = await winner.get('velq./api/System/GetNotify')
  // The win is expected second, behind an entry with game number 0.
  expect(List[0].GameID).toBe(0)
  expect(List[1]).toEqual({ GameID: 4, AccountName: 'DaiGia01', IsJackpot: true, PrizeValue: before })
})

it('keeps separate mails for each player', async () => {
  const [one, two] = [await as('demo01'), await as('demo02')]
  const list = async (client: TestClient) =>
    (await client.post('velq./api/System/GetUserMail', { MailType: 2, CurrentPage: 1, PageSize: 25 })).List
  const [mail] = await list(one)
  expect(mail.Content).toMatch(/<gc>\w+<\/gc>/)
  await one.post('velq./api/System/UpdateStatus', { Type: 2, MailID: mail.ID })
  expect((await list(one))[0]).toMatchObject({ ID: mail.ID, Status: 2 })
  await one.post('velq./api/System/UpdateStatus', { Type: -1, MailID: mail.ID })
  // Both players begin with two mails. Type -1 removes one for the first player, and the second
  // must still have both.
  expect([(await list(one)).length, (await list(two)).length]).toEqual([1, 2])
})

it('sends chat lines only within their channel', async () => {
  const [client, reader, stranger] = [await as('demo01'), await as('demo02'), await as('vip01')]
  const enter = async (player: TestClient, channel: string) => {
    const window = await player.open('chat.', HubName.ChatHub)
    await window.call(MethodHubName.REGISTER_CHAT, channel, 1)
    return window
  }
  const [mine, theirs, elsewhere] = [
    await enter(client, 'taixiu'),
    await enter(reader, 'taixiu'),
    await enter(stranger, 'txmd5'),
  ]
  expect(JSON.parse((await mine.push(MethodHubOnName.LIST_LAST_MESSAGES))[0])).not.toHaveLength(0)
  await mine.call(MethodHubName.SEND_MESSAGE, 'Chào cả nhà', 'taixiu')
  expect(await theirs.push(MethodHubOnName.RECEIVE_MESSAGE)).toEqual([{ n: 'DaiGia01', c: 'Chào cả nhà' }])
  // Waiting for this answer gives a line that went to the wrong channel time to arrive before the
  // check.
  await elsewhere.call(MethodHubName.PING_PONG)
  expect(JSON.stringify(elsewhere.messages)).not.toContain('Chào cả nhà')
})

// In the second row 100500 is sent, but the 83 units received cost exactly 100000, so the other
// 500 must stay in the account.
it.each([
  ['api./api/v1/live/', { wallet: 'V8' }, 100_000, 83_000],
  ['velq./api/Esports/', { Wallet: 'SabaEsports' }, 100_500, 83],
])('moves money to the wallets of %s and back, without losing a unit', async (path, wallet, amount, received) => {
  const client = await as('loan01')
  const before = await balanceOf(client)
  // The sum goes out under both spellings, so that one helper serves both services.
  const order = (name: string, sum: number) => client.post(path + name, { ...wallet, amount: sum, Amount: sum })
  const esports = path.includes('Esports')
  const paidIn = await order(esports ? 'Deposit' : 'deposit', amount)
  expect(esports ? paidIn.EsportBalance : paidIn.data.wallet_game).toBe(received)
  expect(await balanceOf(client)).toBe(before - 100_000)
  const back = esports ? 'Withdrawal' : 'withdraw'
  // One unit more than the wallet holds: nothing may move, not even a part.
  await order(back, received + 1)
  expect(await balanceOf(client)).toBe(before - 100_000)
  await order(back, received)
  expect(await balanceOf(client)).toBe(before)
})

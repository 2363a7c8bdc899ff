/*
 * Plays rounds at both dice tables through a client's connection and compares pushes, replies and
 * balances. A test forces a result, passes seconds until the table is in the phase where the
 * effect shows, and then reads what was sent. Pushes of one kind are read in the order of arrival,
 * so some reads only discard an older push that would otherwise be taken for the expected one.
 */
import { createHash } from 'node:crypto'
import { expect, it } from 'vitest'
import { TaiXiuState } from '#core/config/taixiu'
import { HubName } from '#core/net/hubs'
import { MethodHubName, MethodHubOnName } from '#core/net/methods'
import type { SessionInfo } from '#games/taixiu/records'
import { TestClient, type TestWindow, useSandbox } from '../testing'

const { BETTING, END_BETTING, RESULT, PREPARE_NEW_SESSION } = TaiXiuState
const { SESSION_INFO, GAME_HISTORY, BET_SUCCESS, WIN_RESULT, CORD_ACCOUNT_INFO } = MethodHubOnName

const sandbox = useSandbox()

async function sit(name: string, hub: HubName = HubName.LuckyDiceHub) {
  const client = await new TestClient(sandbox.address).signIn(name)
  const label = hub === HubName.LuckyDiceHub ? 'taixiu.' : 'txmd5.'
  const table = await client.open(label, hub)
  await table.call(MethodHubName.ENTER_LOBBY)
  // Takes the info that entering the lobby sends, so that `until` begins with the one of the next
  // second.
  await table.push(SESSION_INFO)
  return { client, table }
}

/** Lets time pass until the table is in this phase. */
async function until(table: TestWindow, phase: TaiXiuState): Promise<SessionInfo> {
  // The table sends one SESSION_INFO a second in every phase, so passing one second and reading
  // one push stay in step. A second passes before the first comparison, even if the table is in
  // the wanted phase already.
  for (;;) {
    sandbox.control.pass({ seconds: 1 })
    const [info] = await table.push(SESSION_INFO)
    if (info.CurrentState === phase) return info
  }
}

it('accepts bets on one side, pays back what is too much, pays the winners and records all of it', async () => {
  const { client, table } = await sit('demo01')
  await until(table, BETTING)
  const before = (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo.Balance
  expect(await table.call(MethodHubName.BET, 999, 0, 1)).toMatchObject({ R: -15 })
  await table.call(MethodHubName.BET, 60_000, 0, 1)
  await table.call(MethodHubName.BET, 40_000, 0, 1)
  // The first push reports 60,000. The second has the sum on that side, 60,000 + 40,000.
  await table.push(BET_SUCCESS)
  expect(await table.push(BET_SUCCESS)).toEqual([{ BetSide: 0, BetValue: 100_000 }, before - 100_000])
  expect(await table.call(MethodHubName.BET, 1_000, 1, 1)).toMatchObject({ R: -16 })

  // The plain table throws its dice when the bets close, so the order must be there before
  // END_BETTING.
  sandbox.control.force({ game: 'taixiu', result: { dice: [6, 4, 3], refund: true } })
  const closed = await until(table, END_BETTING)
  // The dice exist now but are still sent as zeros. Of the 100,000 only 50,000 stays in play.
  expect(closed).toMatchObject({ Result: { Dice1: 0 }, TotalTai: 50_000 })
  expect(closed.BetTaiTotal).toBe(closed.BetXiuTotal)
  expect(await table.push(MethodHubOnName.EVENT_RETURN_CANCUA_TAIXIU)).toEqual([
    { BetSide: 0, AmountAfterRefund: 50_000, Award: 50_000, Balance: before - 50_000 },
  ])
  expect(await table.call(MethodHubName.BET, 1_000, 0, 1)).toMatchObject({ R: -14 })

  const { SessionID } = await until(table, RESULT)
  // The kept 50,000 pays 1.98 times, which is 99,000, so the balance goes from `before` - 50,000
  // to `before` + 49,000.
  expect(await table.push(WIN_RESULT)).toEqual([{ Award: 99_000, Balance: before + 49_000 }])
  await until(table, PREPARE_NEW_SESSION)
  // This push came with entering the lobby. The one after it was sent at the end of the round,
  // with the win in it.
  await table.push(CORD_ACCOUNT_INFO)
  expect(await table.push(CORD_ACCOUNT_INFO)).toEqual([{ IsEventDragon: true, CordWin: 1, CordLost: 0 }])
  // Also from the lobby, before this round was recorded. The next history comes when a new session
  // begins.
  await table.push(GAME_HISTORY)
  await until(table, BETTING)
  expect((await table.push(GAME_HISTORY))[0][0]).toMatchObject({ SessionId: SessionID, DiceSum: 13 })

  const rows = await client.get('taixiu./api/luckydice/GetHistory')
  // The two rows together give the 50,000 that was paid back.
  expect(rows.map((row: { Refund: number }) => row.Refund)).toEqual([40_000, 10_000])
  const bets = await client.get('taixiu./api/luckydice/GetSessionInfo', { sessionId: String(SessionID) })
  // What stays in play on one side, over the bets of all players in the session.
  const left = (side: number) =>
    bets.reduce(
      (sum: number, bet: Record<string, number>) => sum + (bet.BetSide === side ? bet.Bet! - bet.Refund! : 0),
      0,
    )
  expect(left(0)).toBe(left(1))
})

it('publishes the hash of the MD5 dice before the bets, and its text after them', async () => {
  const { client, table } = await sit('demo02', HubName.Md5LuckyDiceHub)
  await until(table, PREPARE_NEW_SESSION)
  // The next session throws its dice as it begins, together with the hash. An order given during
  // its bets would reach only the session after it.
  sandbox.control.force({ game: 'taixiumd5', result: [1, 2, 2] })
  const { Md5Encript, Md5Decript } = await until(table, BETTING)
  expect(Md5Decript).toBeNull()
  const { Md5Decript: text, Result, SessionID } = await until(table, RESULT)
  expect(Result).toEqual({ Dice1: 1, Dice2: 2, Dice3: 2 })
  expect(createHash('md5').update(text!).digest('hex')).toBe(Md5Encript)
  // The proof is read from the records, which get the session only in this phase.
  await until(table, PREPARE_NEW_SESSION)
  const sessionId = String(SessionID)
  expect(await client.get('txmd5./api/md5luckydice/GetResultSessionInfo', { sessionId })).toEqual([
    { Md5Encrypt: Md5Encript, Md5Decrypt: text },
  ])
})

it('pays the jackpot to the winners, and brings the dragon', async () => {
  const { client, table } = await sit('vip01')
  sandbox.control.force({ game: 'taixiu', result: { dice: [5, 5, 5], jackpot: true, dragon: true } })
  await until(table, BETTING)
  // 5 + 5 + 5 = 15 wins for side 0, so this bet has a share in the jackpot.
  await table.call(MethodHubName.BET, 100_000, 0, 1)
  const { SessionID } = await until(table, RESULT)
  const [{ Award }] = await table.push(WIN_RESULT)
  // The bet alone pays 100,000 * 1.98 = 198,000. Anything above that is the share in the jackpot.
  expect(Award).toBeGreaterThan(198_000)
  // The lists of jackpots and the dragon's push both come from the work done on entering this
  // phase.
  await until(table, PREPARE_NEW_SESSION)
  const { data } = await client.get('api./api/v1/games/lucky-dice/top-jackpot')
  expect(data[0]).toMatchObject({ SessionId: SessionID, Result: 5 })
  const winners = await client.get('api./api/v1/games/lucky-dice/top-jackpot-detail', { session_id: String(SessionID) })
  expect(winners.data.slice(0, 3)).toEqual(data[0].Top3)
  expect((await table.push(MethodHubOnName.EVENT_WINNER_RESULT))[0].IsSummonDragonWin).toBe(true)
})

it('pays the extra reward of a jackpot once, and only to its winners', async () => {
  const { client, table } = await sit('demo01')
  // Sits at the same table without a bet, to make a claim that must fail.
  const { client: other } = await sit('demo02')
  sandbox.control.force({ game: 'taixiu', result: { dice: [2, 2, 2], jackpot: true } })
  await until(table, BETTING)
  await table.call(MethodHubName.BET, 100_000, 1, 1)
  const { SessionID, AmountHuTaiXiu } = await until(table, RESULT)
  const balance = async () => (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo.Balance
  // Read after the normal award has been paid, so the last comparison sees only the extra reward.
  const before = await balance()
  const claim = (by: TestClient, session_id = SessionID) =>
    by.post('api./api/v1/events/reward-tx-jackpot', { session_id, jackpot_amount: AmountHuTaiXiu })
  // The refused claims come first, which also shows that they don't use up the winner's reward.
  expect((await claim(client, SessionID - 1)).success).toBe(0)
  expect((await claim(other)).success).toBe(0)
  const { Amount } = (await claim(client)).data
  expect(Amount).toBeGreaterThan(0)
  expect((await claim(client)).success).toBe(0)
  expect(await balance()).toBe(before + Amount)
})

/*
 * Plays Texas hold'em over the hub with signed-in test clients and compares the chips at the table
 * with the account balances. `enter` signs a player in, opens his window and enters the lobby;
 * after that his calls act at the table and the pushes show what the table did. The control
 * interface fixes the cards and lets time pass, so the order of forcing, passing time and reading
 * pushes matters.
 */
import { expect, it } from 'vitest'
import { HubName } from '#core/net/hubs'
import { MethodHubName as Call, MethodHubOnName as On } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { PKAction, PKPhrase } from '#games/cardrooms/holdem/codes'
import { cardsFrom } from '#games/cardrooms/kit/deck'
import { TestClient, type TestWindow, useSandbox } from '../testing'

const sandbox = useSandbox()

async function enter(name: string) {
  const client = await new TestClient(sandbox.address).signIn(name)
  const window = await client.open(SubdomainName.TEXAS_POKER, HubName.TexasPokerHub)
  const { R } = await window.call(Call.ENTER_LOBBY, 1, 1)
  const balance = async () => (await client.get('velq./api/Account/GetAccountInfo')).AccountInfo.Balance
  return { client, window, id: (R as { AccountID: number }).AccountID, balance }
}

/** The state of the table that this window has received at the beginning of the phase. */
async function begun(window: TestWindow, phase: PKPhrase) {
  // Each turn of the loop takes the next push, so phases before the wanted one are consumed and
  // cannot be awaited afterwards.
  for (;;) {
    const [table] = await window.push(On.NOTIFY_CHANGE_PHRASE)
    if (table.GameLoop.Phrase === phase) return table
  }
}

it('takes chips from the balance, hides cards, plays a hand and gives the chips back', async () => {
  const [one, two] = [await enter('demo01'), await enter('demo02')]
  const before = await one.balance()
  // At a stake of 1,000, buying 10,000 chips (ten stakes) is refused with -232, while 100,000 (a
  // hundred stakes) is accepted.
  expect(await one.window.call(Call.PLAY_NOW, 1000, 1, 10_000, false, null, null)).toMatchObject({ R: -232 })
  await one.window.call(Call.PLAY_NOW, 1000, 1, 100_000, false, null, null)
  expect(await one.balance()).toBe(before - 100_000)
  await two.window.call(Call.PLAY_NOW, 1000, 1, 60_000, false, null, null)
  // At the table he also switches on that he buys new chips when he has lost all.
  await two.window.call(Call.BUY_IN, 1000, 1, 40_000, true)
  const rest = await two.balance()

  // Both orders must be given before time passes, because the cards are dealt within the next 3
  // seconds.
  sandbox.control.force({ game: 'poker', result: ['As Ah', 'Kh Ks'] })
  sandbox.control.force({ game: 'poker/board', result: '2c 7d 9h Js 4d' })
  sandbox.control.pass({ seconds: 3 })
  const [{ Players, GameLoop }] = await one.window.push(On.NOTIFY_CHANGE_PHRASE)
  const cards = (id: number) => Players[id].Cards.map((card: { OrdinalValue: number }) => card.OrdinalValue)
  // A player sees his own two cards, while each card of the opponent arrives as -1.
  expect([cards(one.id), cards(two.id)]).toEqual([expect.arrayContaining(cardsFrom('As Ah')), [-1, -1]])

  // The dealer acts first here. A fold by the other player comes out of turn, is answered with -14
  // and does not take him out of the hand, so he can still go all in.
  const [dealer, other] = GameLoop.Dealer === one.id ? [one, two] : [two, one]
  sandbox.control.pass({ seconds: 1 })
  expect(await other.window.call(Call.BET, 0, PKAction.FOLD)).toMatchObject({ R: -14 })
  await dealer.window.call(Call.BET, 0, PKAction.ALL_IN)
  await other.window.call(Call.BET, 0, PKAction.ALL_IN)
  sandbox.control.pass({ seconds: 10 })
  const shown = await begun(one.window, PKPhrase.SHOW_DOWN)
  // Nothing on the board helps the kings, so the aces win. The loser had bought 60,000 + 40,000
  // chips and loses all 100,000.
  expect(shown.Players[two.id]).toMatchObject({ Chips: 0, Result: { Revenue: -100_000 } })

  await one.window.call(Call.REGISTER_LEAVE_ROOM)
  // The call only announces the leaving; the player is gone after more time has passed.
  expect(await two.window.push(On.UPDATE_CONNECTION_STATUS)).toEqual([one.id, 2])
  sandbox.control.pass({ seconds: 10 })
  expect(await one.window.push(On.PLAYER_LEAVE)).toEqual([one.id, expect.any(String)])
  // He paid 100,000 and gets 200,000 back, so he ends 100,000 above the start.
  expect(await one.balance()).toBe(before + 100_000)
  // `rest` was read after both purchases. The automatic purchase repeats the last order of 40,000,
  // not the 100,000 he bought in total.
  expect(await two.balance()).toBe(rest - 40_000)
})

it('limits each purchase of chips, and not what a player has at the table', async () => {
  const { window } = await enter('demo01')
  await window.call(Call.PLAY_NOW, 1000, 1, 100_000, false, null, null)
  const buy = async (chips: number) => (await window.call(Call.BUY_IN, 1000, 1, chips, false)).R
  // 500,000 is accepted although the player already holds 100,000, so only the size of the single
  // purchase counts.
  expect([await buy(501_000), await buy(500_000)]).toEqual([-232, 1])
})

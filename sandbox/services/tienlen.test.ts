/*
 * Plays the two-player card game through real client windows, with forced hands and with time
 * moved on by the sandbox control. The pushes are awaited in the order in which the server sends
 * them, and they also serve as signs that a step has reached the other side. One test covers play,
 * hidden cards and coming back, the other a player who leaves before the deal.
 */
import { expect, it } from 'vitest'
import { HubName } from '#core/net/hubs'
import { MethodHubName as Call, MethodHubOnName as On } from '#core/net/methods'
import { SubdomainName } from '#core/net/subdomains'
import { byOrder, cardsFrom, hiddenCard } from '#games/cardrooms/kit/deck'
import { TestClient, useSandbox } from '../testing'

const sandbox = useSandbox()

/**
 * The id is needed later because `Players` in the pushes is keyed by it. The client is returned
 * too, so that a test can open a second window for the same login.
 */
async function enter(name: string) {
  const client = await new TestClient(sandbox.address).signIn(name)
  const window = await client.open(SubdomainName.TLMN_SOLO, HubName.TLMNHub)
  const { R } = await window.call(Call.ENTER_LOBBY, 1, 1)
  return { window, id: (R as { AccountID: number }).AccountID, client }
}

it('lets two players play each other, hides their cards, and tells who comes back how the game stands', async () => {
  const [one, two] = [await enter('demo01'), await enter('demo02')]
  for (const { window } of [one, two]) await window.call(Call.PLAY_NOW, 1000, 1, 0, 0)
  // Two full hands of 13 without a common card. The 3s lies in the first one, which decides who
  // can open.
  const [first, second] = ['3s 3d 5c 5h 7s 8d 9d 10c Jh Qh Ks Ad Ah', '4s 4d 6c 6h 7h 8s 9s 10h Jc Qd Kh 2c 2h']
  // Names and cards must match exactly: a capital S in the game or "Ts" for "10s" throws.
  expect(() => sandbox.control.force({ game: 'tienlenSolo', result: [first] })).toThrow('No game "tienlenSolo"')
  expect(() => sandbox.control.force({ game: 'tienlensolo', result: ['Ts'] })).toThrow('no result ["Ts"]')
  sandbox.control.force({ game: 'tienlensolo', result: [first, second] })
  sandbox.control.pass({ seconds: 3 })
  expect(await one.window.push(On.START_ACTION_TIMER)).toEqual([one.id, 12, [1000]])
  await one.window.call(Call.START_GAME)

  const [{ Players }] = await two.window.push(On.START_GAME)
  const hand = Players[two.id].HandCards.map((card: { OrdinalValue: number }) => card.OrdinalValue)
  expect(hand.sort(byOrder)).toEqual(cardsFrom(second))
  // The opponent's cards come as 13 placeholders, so their number can be seen but not their
  // values.
  expect(Players[one.id].HandCards).toEqual(Array(13).fill(expect.objectContaining({ OrdinalValue: hiddenCard })))

  sandbox.control.pass({ seconds: 2 })
  const refused = { R: -16 }
  // Neither the second player's 4s nor the first player's 5h is accepted as the opening. The 3s
  // after them is.
  expect(await two.window.call(Call.DANH_BAI, cardsFrom('4s'))).toMatchObject(refused)
  expect(await one.window.call(Call.DANH_BAI, cardsFrom('5h'))).toMatchObject(refused)
  await one.window.call(Call.DANH_BAI, cardsFrom('3s'))
  await two.window.push(On.DANH_BAI)

  await two.window.close()
  expect(await one.window.push(On.UPDATE_CONNECTION_STATUS)).toEqual([two.id, 0])
  // The old connection token ties the new window to the one that was closed.
  const back = await two.client.open(SubdomainName.TLMN_SOLO, HubName.TLMNHub, two.window.connectionToken)
  await back.call(Call.ENTER_LOBBY, 1, 1)
  const [room] = await back.push(On.JOIN_GAME)
  // He has not played yet, so all 13 cards must still be there.
  expect(room.Players[two.id].HandCards).toHaveLength(13)
  expect(room.GameLoop.CurrTurnCards[0]).toMatchObject({ Key: one.id, Value: { Cards: cardsFrom('3s') } })
})

it('who closes the page between two games is not dealt into the next one', async () => {
  const [one, two] = [await enter('agency01'), await enter('agency02')]
  for (const { window } of [one, two]) await window.call(Call.PLAY_NOW, 5000, 1, 0, 0)
  sandbox.control.pass({ seconds: 3 })
  await one.window.push(On.START_ACTION_TIMER)
  await two.window.close()
  // Waiting for this push makes sure that the server knows of the closed window before the game is
  // started.
  await one.window.push(On.UPDATE_CONNECTION_STATUS)
  await one.window.call(Call.START_GAME)
  // A bot takes his place.
  sandbox.control.pass({ seconds: 30 })
  const [{ Players }] = await one.window.push(On.START_GAME)
  expect(Object.keys(Players)).not.toContain(String(two.id))
})
